import { ground, svg, type Drawing } from './drawings'

/** What a disease leaves on a leaf: a spot at 0 0, about 60 wide. */
const marks = {
  rings:
    '<circle r="34" fill="#e3c64a" opacity=".7"/><circle r="26" fill="#8a5a2b"/><circle r="18" fill="none" stroke="#5e3b1a" stroke-width="4"/><circle r="8" fill="#5e3b1a"/>',
  mildew:
    '<path fill="#e9d65c" opacity=".95" d="M-30-14-6-28 24-20 32 8 10 26-22 20z"/><path fill="#b9973a" d="M-14-8 4-14 16-4 10 12-8 12z"/>',
  mould:
    '<circle r="32" fill="#a38f72" opacity=".8"/><g fill="#d9d5cd"><circle cx="-8" cy="-6" r="14"/><circle cx="12" cy="2" r="12"/><circle cx="-2" cy="14" r="11"/></g>',
}

const places = [
  { x: 330, y: 270, scale: 1.15 },
  { x: 432, y: 214, scale: 0.85 },
  { x: 410, y: 336, scale: 1 },
  { x: 520, y: 300, scale: 0.7 },
  { x: 262, y: 352, scale: 0.6 },
  { x: 566, y: 226, scale: 0.5 },
]

/** A leaf from close by, with what a disease has done to it. */
export const sickLeaf =
  (mark: keyof typeof marks): Drawing =>
  () =>
    svg(
      800,
      600,
      ground(['#4c8f4f', '#173f2a']),
      '<rect width="800" height="600" fill="url(#ground)"/>',
      '<g fill="#b8e08a" opacity=".16"><circle cx="90" cy="110" r="90"/><circle cx="700" cy="90" r="120"/><circle cx="660" cy="520" r="100"/><circle cx="150" cy="500" r="70"/></g>',
      '<linearGradient id="leaf" x2="1" y2="1"><stop stop-color="#8fd14f"/><stop offset="1" stop-color="#3d8f38"/></linearGradient>',
      '<path fill="none" stroke="#5f9c3c" stroke-width="16" stroke-linecap="round" d="M0 560c60-50 110-90 160-130"/>',
      '<path fill="url(#leaf)" d="M150 440C150 250 300 110 690 120 700 330 560 500 330 500c-70 0-130-20-180-60z"/>',
      '<g fill="none" stroke="#c9ee9c" stroke-linecap="round" opacity=".75"><path stroke-width="9" d="M152 438C300 350 470 250 686 122"/>',
      '<path stroke-width="4" d="M262 372c-4-60 12-110 52-160M372 306c-2-60 22-106 72-150M486 240c2-44 24-74 72-104M262 372c60 30 130 40 196 36M372 306c66 22 130 22 196 4M486 240c50 14 100 10 158-12"/></g>',
      ...places.map(({ x, y, scale }) => `<g transform="translate(${x} ${y}) scale(${scale})">${marks[mark]}</g>`),
    )
