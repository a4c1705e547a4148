/*
 * Checks that links are read into a route and a query, and that a target written as an address
 * reads back the same.
 */
import { expect, test } from 'vitest'
import { readLink, writeLink } from './link'

// The last part of the page's own route is dropped to get its folder: from
// pages/qingchou/information, "../index/…" goes up to pages/qingchou and down into index. A path
// that begins with "pages/" counts from the top even without its slash.
test.each([
  ['/pages/my/help/help', 'pages/my/help/help'],
  ['pages/my/help/help', 'pages/my/help/help'],
  ['articleDetail', 'pages/qingchou/information/articleDetail'],
  ['./articleDetail', 'pages/qingchou/information/articleDetail'],
  ['../index/jilan-qingchou-index', 'pages/qingchou/index/jilan-qingchou-index'],
  ['../../my/cloud_me?id=1', 'pages/my/cloud_me'],
])('%s leads from a page to %s', (link, route) => {
  expect(readLink(link, 'pages/qingchou/information/information').route).toBe(route)
})

// "%2525" must end as "%25": a second decoding would spoil it. "50%" can't be decoded, so it stays
// as written.
test.each([
  ['name=番茄&area=3', { name: '番茄', area: '3' }],
  ['name=%E7%95%AA%E8%8C%84&sign=a%26b%3D%23', { name: '番茄', sign: 'a&b=#' }],
  ['discount=50%&id=1', { discount: '50%', id: '1' }],
  ['url=https://example.com/a?b=c&empty=&flag', { url: 'https://example.com/a?b=c', empty: '', flag: '' }],
  ['once=%2525', { once: '%25' }],
  ['', {}],
])('the query %s is read once', (query, values) => {
  expect(readLink(`/pages/a/a?${query}`).query).toEqual(values)
})

test('values that code gives arrive exactly, and come back from the address', () => {
  const values = { text: '50% & 番茄#=?+ %25', number: 0, nothing: undefined, none: null }
  const target = readLink('/pages/a/a?text=old&id=7', '', values)
  expect(target.query).toEqual({ text: '50% & 番茄#=?+ %25', id: '7', number: '0', nothing: '', none: '' })
  expect(readLink(writeLink(target))).toEqual(target)
})
