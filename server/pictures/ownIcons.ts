/** Signs that the line set lacks, in its manner. */
export const ownSigns: Record<string, string> = {
  'soil-temperature':
    '<path fill="none" stroke="currentColor" stroke-linecap="round" stroke-linejoin="round" stroke-width="2" d="M14 14V4a2 2 0 0 0-4 0v10a4 4 0 1 0 4 0zM2 11h4M18 11h4M3 16h1M20 16h1M5 21h1M18 21h1"/>',
  'soil-moisture':
    '<path fill="none" stroke="currentColor" stroke-linecap="round" stroke-linejoin="round" stroke-width="2" d="M2 8h20M12 8V2M12 5q4 0 5-3M12 12q-4 4-4 6a4 4 0 0 0 8 0q0-2-4-6zM4 13h1M19 13h1M3 19h1M20 19h1"/>',
  greenhouse:
    '<path fill="none" stroke="currentColor" stroke-linecap="round" stroke-linejoin="round" stroke-width="2" d="M3 21V12a9 9 0 0 1 18 0v9M2 21h20M12 3v5M3 12h18M8 21v-5a4 4 0 0 1 8 0v5"/>',
}

/** Things that the coloured set lacks. */
export const ownThings: Record<string, string> = {
  'green-onion':
    '<path fill="#3f9b3a" d="M13 18Q9 9 4 4q8 3 11 13z"/><path fill="#2f7f35" d="M17 17q2-9 11-13-5 6-8 14z"/><path fill="#56b648" d="M13.5 18Q13 8 16 1q3.5 8 2.5 17z"/>' +
    '<path fill="#b9dd8a" d="M13 17h6v4h-6z"/><path fill="#f7f9ee" d="M13 20h6v7q0 2-3 2t-3-2z"/><path fill="none" stroke="#d9c9a3" d="M14.5 29l-1 2M16 29v2M17.5 29l1 2"/>',
  chives:
    '<g fill="none" stroke-linecap="round" stroke-width="2"><path stroke="#2f8a3a" d="M12 30Q11 15 5 5M16 30Q16 14 15 2M20 30q1-14 7-25"/><path stroke="#4fae49" d="M14 30Q13 14 10 3M18 30q1-15 3-27M13 30Q10 19 2.5 10M19 30q3-12 10.5-20"/></g><path fill="#e9b949" d="M11 22h10v3H11z"/>',
  celery:
    '<g fill="#3f9b3a"><circle cx="8.5" cy="10" r="4"/><circle cx="23.5" cy="10" r="4"/><circle cx="12" cy="5.5" r="4"/><circle cx="20" cy="5.5" r="4"/><circle cx="16" cy="7.5" r="4.5"/></g>' +
    '<path fill="#a8d873" d="M8 12h3.5l2 17H11zM24 12h-3.5l-2 17H21z"/><path fill="#c3e892" d="M14 11h4l.5 18h-5z"/><path fill="#e6f3c4" d="M11 26h10l-1 4h-8z"/>',
  // Gourds lie aslant, each with a shape and a skin of its own.
  'bitter-gourd':
    '<g transform="rotate(40 16 16)"><path fill="#9ccc3c" stroke="#9ccc3c" stroke-width="3" stroke-linecap="round" stroke-dasharray="0 3.1" d="M16 3q5 5 5 12t-5 15q-5-8-5-15t5-12z"/>' +
    '<path fill="none" stroke="#e3f5ac" stroke-width="1.3" stroke-linecap="round" d="M16 5v22M12.8 9q-1 8 1.2 14M19.2 9q1 8-1.2 14"/><path stroke="#4f8f2e" stroke-width="1.6" d="M16 4V0"/></g>',
  luffa:
    '<g transform="rotate(40 16 16)"><path fill="#5fa544" d="M14.2 1h3.6q.4 7 2.2 13 1.4 5 1.4 9 0 5.5-5.4 5.500T10.6 23q0-4 1.4-9 1.8-6 2.2-13z"/>' +
    '<path fill="none" stroke="#35702c" d="M15 3q-1 8-2 13t0 10M17 3q1 8 2 13t0 10M16 3v24"/><path fill="#ffc62e" d="M16 27l5 4-3.5.600L16 33l-1.5-1.400L11 31z"/></g>',
  zucchini:
    '<g transform="rotate(40 16 16)"><path fill="#5b7f2c" d="M13.5 7l-1-6h7l-1 6z"/><rect x="10" y="5" width="12" height="25" rx="5.5" fill="#a3cf62"/>' +
    '<path fill="none" stroke="#6fa53a" stroke-width="1.4" stroke-dasharray="2.5 1.5 1 1.5" d="M12.5 8v19M16 6v23M19.5 8v19"/></g>',
  'wax-gourd':
    '<g transform="rotate(40 16 16)"><rect x="7.5" y="3" width="17" height="27" rx="8.5" fill="#4f8f5c"/><path stroke="#6d7d3a" stroke-width="2" d="M16 4V0"/>' +
    '<path fill="none" stroke="#cfe6d0" stroke-width="1.3" stroke-linecap="round" stroke-dasharray="0 3.5" d="M11 8v18M14.5 6v22M18 7v20M21.5 9v16"/></g>',
  pumpkin:
    '<path stroke="#5b7f2c" stroke-width="3" stroke-linecap="round" fill="none" d="M16 9q0-4 3-6"/><g fill="#f08a2c"><ellipse cx="8.5" cy="18.5" rx="6.5" ry="9"/><ellipse cx="23.5" cy="18.5" rx="6.5" ry="9"/></g>' +
    '<g fill="#ff9f45"><ellipse cx="12.5" cy="18.5" rx="5.5" ry="10"/><ellipse cx="19.5" cy="18.5" rx="5.5" ry="10"/></g><ellipse cx="16" cy="18.5" rx="4" ry="10.5" fill="#ffb366"/>',

  // White ones have a darker edge, so that they stand out from a pale ground.
  'white-radish':
    '<g transform="rotate(35 16 16)"><path fill="#3f9b3a" d="M16 11Q8 8 8 0q7 3 8 8 1-5 8-8 0 8-8 11z"/><path fill="#5db54a" d="M16 11q-4-6 0-12 4 6 0 12z"/>' +
    '<path fill="#fff" stroke="#9fb383" d="M16 31Q9 24 9 15q0-6 7-6t7 6q0 9-7 16z"/><path fill="#a6d36b" d="M9.5 15q0-5.5 6.5-5.500t6.5 5.500q-6.5 3-13 0z"/><path stroke="#b5c59c" stroke-linecap="round" d="M11 20h4M18 24h3M14 27h2"/></g>',
  cauliflower:
    '<path fill="#4d9b3c" d="M2 12q0 17 14 18 14-1 14-18-6 2-7 8H9q-1-6-7-8z"/><g fill="#fffae6" stroke="#cdbb7c"><circle cx="10" cy="14" r="5"/><circle cx="22" cy="14" r="5"/><circle cx="13" cy="9" r="5"/><circle cx="19.5" cy="9" r="5"/><circle cx="16" cy="15" r="5.5"/></g>' +
    '<path fill="#7cc04f" d="M4 17q6 1 8 6 4-1 8 0 2-5 8-6-1 12-12 13Q5 29 4 17z"/>',
  garlic:
    '<path fill="none" stroke="#b39a78" stroke-linecap="round" d="M13 28l-1 3M16 28v3M19 28l1 3"/><path fill="#fffafd" stroke="#a8749c" d="M14.5 1.500h3q0 7 3 9.5 7.5 4 7.5 10 0 8-12 8T4 21q0-6 7.5-10 3-2.5 3-9.500z"/>' +
    '<path fill="none" stroke="#c79abd" stroke-width="1.3" stroke-linecap="round" d="M16 5v23M14 11q-6 8-2 17M18 11q6 8 2 17M10 14q-4 5-2 11M22 14q4 5 2 11"/>',

  'oyster-mushroom':
    '<path fill="#f3ede2" stroke="#b9aa94" stroke-width=".7" d="M12 30q-1-8-6-13h7q2 4 3 8 1-9 0-13h7q-3 6-3 10 2-3 5-4h4q-7 5-8 12z"/>' +
    '<g fill="#8f8984"><path d="M1 17q0-8 7-8t7 8q-7 3-14 0z"/><path d="M20 20q0-7 6-7t5.5 7q-5.5 2.5-11.5 0z"/></g><path fill="#a8a19a" d="M9 12q0-10 9.5-10T28 12q-9.5 4-19 0z"/>',
  jujube:
    '<path fill="none" stroke="#7d5a3c" stroke-width="1.5" stroke-linecap="round" d="M10 13q2-7 9-10M22 14q0-7-3-11"/><path fill="#4fa83f" d="M19 4q6-5 11-1-4 6-11 1z"/>' +
    '<g fill="#b0402a"><ellipse cx="9.5" cy="20.5" rx="6.5" ry="9"/><ellipse cx="22.5" cy="21" rx="6.5" ry="9"/></g><path fill="none" stroke="#e08a6a" stroke-width="1.6" stroke-linecap="round" d="M6 20q0-4 2-5.500M19 20.500q0-4 2-5.5"/>',
  plum:
    '<path fill="none" stroke="#7d5a3c" stroke-width="2" stroke-linecap="round" d="M16 9q0-4 2-7"/><path fill="#4fa83f" d="M18 5q5-5 11-2-4 6-11 2z"/>' +
    '<ellipse cx="16" cy="19" rx="12" ry="11.5" fill="#7a3a8c"/><path fill="none" stroke="#4f2160" stroke-width="1.5" stroke-linecap="round" d="M16 8q-5 10 0 21"/><path fill="none" stroke="#b48ac4" stroke-width="2" stroke-linecap="round" d="M7.5 18q.5-4 3-6"/>',

  // The ears of grain, by their bearing
  wheat:
    '<path fill="none" stroke="#c9952f" stroke-width="1.2" stroke-linecap="round" d="M16 31V12M16 9V0M12 9L9 1M20 9l3-8M11 14L6 5M21 14l5-9"/>' +
    '<g fill="none" stroke="#f0b840" stroke-width="4" stroke-linecap="round"><path d="M11.5 10l2 3M11.5 15l2 3M11.5 20l2 3M20.5 10l-2 3M20.5 15l-2 3M20.5 20l-2 3M16 6v3"/></g>',
  millet:
    '<path fill="none" stroke="#5f9a3a" stroke-width="2" stroke-linecap="round" d="M10 31Q8 14 14 6"/><path fill="#6fae45" d="M9.5 24Q2 20 1 11q8 4 8.5 13zM10 28q7-3 9-10-8 1-9 10z"/>' +
    '<path fill="none" stroke="#e0a030" stroke-width="8" stroke-linecap="round" d="M14 7q8-4 11 12"/><path fill="none" stroke="#ffd06a" stroke-width="2" stroke-linecap="round" stroke-dasharray="0 3" d="M14 5q10-3 13 13M14 9q6-2 9 10"/>',
  sorghum:
    '<path fill="none" stroke="#5f9a3a" stroke-width="2" stroke-linecap="round" d="M16 31V14"/><path fill="#6fae45" d="M16 28Q7 27 4 18q10 1 12 10zM16 25q8-1 11-9-9 1-11 9z"/>' +
    '<path fill="#a8402a" d="M16 0q7 5 7 11t-7 7q-7-1-7-7t7-11z"/><path fill="none" stroke="#e0805a" stroke-width="2.2" stroke-linecap="round" stroke-dasharray="0 3.2" d="M16 3v13M12.5 7v8M19.5 7v8"/>',

  greenhouse:
    '<g transform="translate(0 5)"><g stroke="#8fbdb5" stroke-width=".5"><path fill="#d4f1ec" d="M7 8h17c5 0 7 3 7 6.5V25H13z"/><path fill="#f4fffd" d="M1 25V15C1 5.7 13 5.7 13 15v10z"/>' +
    '<path fill="none" d="M18 8c3.2.8 4 3 4 6.5V25M1 16.5h30"/></g><path fill="#20d3b3" d="M4.5 24.8V18.5a2.5 2.5 0 0 1 5 0v6.3z"/></g>',
}

/** Crops that the set lacks: another one in other colours. */
export const dyedThings: Record<string, { like: string; dyes: Record<string, string> }> = {
  apricot: { like: 'peach', dyes: { '#ff822d': '#ffc24a', '#ff6723': '#ff9f2d' } },
  'chinese-cabbage': {
    like: 'leafy-green',
    dyes: { '#008463': '#86d72f', '#86d72f': '#d8f4a0', '#c3ef3c': '#ffffff' },
  },
  chrysanthemum: { like: 'rosette', dyes: { '#ff822d': '#ffd52e', '#ffb02e': '#f59a1f' } },
  'dragon-fruit': { like: 'kiwi-fruit', dyes: { '#6d4534': '#ff4f9a', '#00d26a': '#ffffff', '#e2ff92': '#f3eef8' } },
  'mung-beans': { like: 'beans', dyes: { '#9d5044': '#44911b', '#e39d89': '#9ad02b' } },
  persimmon: {
    like: 'tomato',
    dyes: { '#f8312f': '#ff8a2b', '#00f397': '#86a82f', '#00d26a': '#6d8f2f', '#008463': '#6d4534' },
  },
  rapeseed: { like: 'blossom', dyes: { '#d3d3d3': '#ffd52e', '#ffb02e': '#f5872a' } },
  soybeans: { like: 'beans', dyes: { '#9d5044': '#e9b949', '#e39d89': '#fbe6a6' } },
  spinach: { like: 'leafy-green', dyes: { '#008463': '#1f5c34', '#86d72f': '#3f8f3a', '#c3ef3c': '#8fc95a' } },
}
