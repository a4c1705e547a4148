/** Signs that the line set lacks, in its manner. */
export const ownSigns: Record<string, string> = {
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
  greenhouse:
    '<g transform="translate(0 5)"><g stroke="#8fbdb5" stroke-width=".5"><path fill="#d4f1ec" d="M7 8h17c5 0 7 3 7 6.5V25H13z"/><path fill="#f4fffd" d="M1 25V15C1 5.7 13 5.7 13 15v10z"/>' +
    '<path fill="none" d="M18 8c3.2.8 4 3 4 6.5V25M1 16.5h30"/></g><path fill="#20d3b3" d="M4.5 24.8V18.5a2.5 2.5 0 0 1 5 0v6.3z"/></g>',
}

/** Crops that the set lacks: another one in other colours. */
export const dyedThings: Record<string, { like: string; dyes: Record<string, string> }> = {
  apricot: { like: 'peach', dyes: { '#ff822d': '#ffc24a', '#ff6723': '#ff9f2d' } },
  'bitter-gourd': { like: 'cucumber', dyes: { '#44911b': '#9ad02b', '#86d72f': '#e2f7b0' } },
  cauliflower: { like: 'broccoli', dyes: { '#008463': '#fff3d6', '#00d26a': '#7dc74e' } },
  'chinese-cabbage': {
    like: 'leafy-green',
    dyes: { '#008463': '#86d72f', '#86d72f': '#d8f4a0', '#c3ef3c': '#ffffff' },
  },
  chrysanthemum: { like: 'rosette', dyes: { '#ff822d': '#ffd52e', '#ffb02e': '#f59a1f' } },
  'dragon-fruit': { like: 'kiwi-fruit', dyes: { '#6d4534': '#ff4f9a', '#00d26a': '#ffffff', '#e2ff92': '#f3eef8' } },
  jujube: { like: 'cherries', dyes: { '#f8312f': '#a8402c' } },
  luffa: { like: 'cucumber', dyes: { '#44911b': '#7d9f3a', '#86d72f': '#c9dd9a' } },
  millet: { like: 'sheaf-of-rice', dyes: { '#f9c23c': '#e8a33d', '#44911b': '#86a82f' } },
  'mung-beans': { like: 'beans', dyes: { '#9d5044': '#44911b', '#e39d89': '#9ad02b' } },
  'oyster-mushroom': { like: 'mushroom', dyes: { '#f8312f': '#b3a99c', '#fbb8ab': '#d6cec2', '#ffce7c': '#f6f3ee' } },
  persimmon: {
    like: 'tomato',
    dyes: { '#f8312f': '#ff8a2b', '#00f397': '#86a82f', '#00d26a': '#6d8f2f', '#008463': '#6d4534' },
  },
  plum: { like: 'cherries', dyes: { '#f8312f': '#8c42b3' } },
  pumpkin: { like: 'melon', dyes: { '#bfcc82': '#ff9a3d', '#608842': '#e0701f', '#6d4534': '#44911b' } },
  rapeseed: { like: 'blossom', dyes: { '#d3d3d3': '#ffd52e', '#ffb02e': '#f5872a' } },
  sorghum: { like: 'sheaf-of-rice', dyes: { '#f9c23c': '#b5452f' } },
  soybeans: { like: 'beans', dyes: { '#9d5044': '#e9b949', '#e39d89': '#fbe6a6' } },
  spinach: { like: 'leafy-green', dyes: { '#008463': '#1f5c34', '#86d72f': '#3f8f3a', '#c3ef3c': '#8fc95a' } },
  wheat: { like: 'sheaf-of-rice', dyes: { '#44911b': '#c9952f' } },
  'white-radish': { like: 'carrot', dyes: { '#ff822d': '#f6f3ee', '#ff6723': '#d9d3c8' } },
  'wax-gourd': { like: 'melon', dyes: { '#bfcc82': '#5f9c4a', '#608842': '#a9d18e' } },
  zucchini: { like: 'cucumber', dyes: { '#44911b': '#6fae2e' } },
}
