import type { Component } from 'vue'

/** Beside each shared piece, a file such as "TopNav.gallery.vue" shows it in all its states. */
const views = import.meta.glob<{ default: Component }>('../**/*.gallery.vue')

export const entries = Object.entries(views).map(([path, view]) => {
  const [, folder = '', name = ''] = path.match(/^\.\.\/(.*?)([^/]+)\.gallery\.vue$/) ?? []
  return { name, folder: `src/components/${folder}`, view }
})
