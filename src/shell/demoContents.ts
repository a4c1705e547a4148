import { ref, type Ref } from 'vue'
import { storage } from '@/runtime/phone/storage'
import { fetchResult } from './ask'
import { listDemoContents, type DemoContent } from './operations'

const storageKey = 'demoContents'

let contents: Ref<DemoContent[]> | undefined
let isLoaded = false

/**
 * Which of the servers' contents are demo data. The servers are asked once for each start of the app; until they answer,
 * what they said last holds, so that a notice neither moves a page late nor is missing offline.
 */
export function demoContents(): Ref<DemoContent[]> {
  contents ??= ref((storage.get(storageKey) || []) as DemoContent[])
  if (!isLoaded) void load(contents)
  return contents
}

async function load(contents: Ref<DemoContent[]>) {
  isLoaded = true
  try {
    contents.value = (await fetchResult(listDemoContents)) ?? []
    storage.set(storageKey, contents.value)
  } catch {
    // The next page with a notice asks again.
    isLoaded = false
  }
}
