import type { Component } from 'vue'

/** Beside each shared piece, a file such as "TopNav.gallery.vue" shows it in all its states. */
const views = import.meta.glob<Component>('../**/*.gallery.vue', { import: 'default' })
const sources = import.meta.glob<string>('../**/*.gallery.vue', { import: 'default', query: '?raw' })

export const entries = Object.entries(views).map(([path, loadView]) => {
  const [, folder = '', name = ''] = path.match(/^\.\.\/(.*?)([^/]+)\.gallery\.vue$/) ?? []
  return { name, folder: `src/components/${folder}`, loadView, loadSource: sources[path]! }
})
