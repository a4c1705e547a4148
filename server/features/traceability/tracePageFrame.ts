/*
 * Wraps a title and some content in webPage together with one stylesheet, so that whatever is
 * built with page looks alike. The styles go mainly by element name: a header, a section, a list
 * or a time gets its look without a class, and only button and nothing are classes. Changing the
 * markup of a view can therefore change its look.
 */
import { webPage } from '../../webPage'

/** A page for a buyer's phone. */
export const page = (title: string, content: unknown) => webPage(title, looks, content)

/**
 * The green band is a background 168px high, and the header's white text can only be read on top
 * of it, so a taller header needs a taller band. The button sticks to the bottom while the page
 * scrolls; its shadow has the page's own grey and hides the text that passes around it.
 */
const looks = `
  body {
    max-width: 560px;
    margin: 0 auto;
    padding: 0 16px 32px;
    background: #f8f8f8 linear-gradient(#127a67, #127a67) no-repeat 0 0 / 100% 168px;
    color: #1f2d2a;
    font:
      16px/1.5 system-ui,
      'Noto Sans CJK SC',
      sans-serif;
  }
  header {
    display: grid;
    grid-template-columns: auto 1fr;
    column-gap: 16px;
    padding: 24px 0 20px;
    color: #fff;
  }
  header img {
    grid-row: span 2;
    width: 72px;
    height: 72px;
    border-radius: 50%;
    background: #fff;
  }
  h1 {
    align-self: end;
    margin: 0;
    font-size: 22px;
  }
  header p {
    margin: 0;
  }
  section {
    margin-bottom: 12px;
    padding: 16px;
    border-radius: 12px;
    background: #fff;
  }
  h2 {
    margin: 0 0 12px;
    font-size: 18px;
  }
  dl {
    display: grid;
    grid-template-columns: auto 1fr;
    gap: 8px 16px;
    margin: 8px 0 0;
  }
  dt,
  time,
  section p {
    color: #5f6a67;
  }
  dd {
    margin: 0;
    overflow-wrap: anywhere;
  }
  a {
    color: #127a67;
  }
  h3 {
    margin: 16px 0 8px;
    font-size: 16px;
  }
  section p {
    margin: 0;
  }
  ol {
    margin: 0;
    padding: 0 0 0 16px;
    border-left: 2px solid #cfe9e3;
    list-style: none;
  }
  li {
    padding-bottom: 8px;
  }
  time {
    margin-right: 12px;
  }
  li img {
    width: 96px;
    height: 96px;
    margin: 8px 8px 0 0;
    border-radius: 8px;
    background: #eef3f1;
    object-fit: cover;
  }
  .button {
    display: block;
    position: sticky;
    bottom: 16px;
    padding: 12px;
    border-radius: 24px;
    background: #127a67;
    box-shadow: 0 8px 0 12px #f8f8f8;
    color: #fff;
    text-align: center;
    text-decoration: none;
  }
  .nothing {
    margin-top: 32px;
    padding: 48px 24px;
    text-align: center;
  }
`
