/** What experts are divided by, each with its number on the servers. */
export const expertFields = [
  { id: '1', tab: '果树专家', name: '果树专家' },
  { id: '2', tab: '蔬菜专家', name: '蔬菜专家' },
  { id: '3', tab: '水果专家', name: '植保专家' },
  { id: '4', tab: '树木专家', name: '土壤专家' },
]
