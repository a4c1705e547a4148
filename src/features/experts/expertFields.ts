/** What experts are divided by, each with its number on the servers. */
export const expertFields = [
  { id: '1', name: '果树专家' },
  { id: '2', name: '蔬菜专家' },
  { id: '3', name: '植保专家' },
  { id: '4', name: '土壤专家' },
]
