/**
 * Functions that Chrome 80 or iOS 15 lacks, for the app and its libraries. `npm run check` lets everybody use what
 * stands here.
 */
supply(Array.prototype, {
  at(index) {
    // With three items, at(-1) reads index -1 + 3 = 2.
    return this[index < 0 ? index + this.length : index]
  },
  findLast(fits: Fits) {
    // When nothing fits, the index is -1, and an array has no item there, so this gives undefined.
    return this[this.findLastIndex(fits)]
  },
  findLastIndex(fits) {
    let index = this.length - 1
    while (index >= 0 && !fits(this[index], index, this)) index--
    return index
  },
  toReversed() {
    // The copy matters, because reverse works in place and would turn the caller's array round.
    return [...this].reverse()
  },
  toSorted(order) {
    return [...this].sort(order)
  },
})

supply(String.prototype, {
  replaceAll(old: string | RegExp, text: string | ((...found: string[]) => string)) {
    // A string is meant literally, so its special characters are escaped first: 'a.b' becomes
    // /a\.b/g, which leaves 'axb' alone.
    const everywhere = typeof old === 'string' ? new RegExp(old.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&'), 'g') : old
    return this.replace(everywhere, text as string)
  },
})

supply(URLSearchParams.prototype, {
  get size() {
    return [...this].length
  },
})

supply(Object, {
  hasOwn(owner: object, name: PropertyKey) {
    // Borrowed from the prototype, so it also works for an owner made with Object.create(null).
    return Object.prototype.hasOwnProperty.call(owner, name)
  },
})

supply(AbortSignal, {
  abort() {
    const request = new AbortController()
    request.abort()
    return request.signal
  },
  timeout(patience) {
    const request = new AbortController()
    setTimeout(() => request.abort(), patience)
    return request.signal
  },
})

supply(HTMLElement.prototype, {
  get inert() {
    return this.hasAttribute('inert')
  },
  set inert(isInert) {
    this.toggleAttribute('inert', isInert)
    this.style.pointerEvents = isInert ? 'none' : ''
  },
})

type Fits = (value: unknown, index: number, all: unknown[]) => unknown

function supply<Owner extends object, Name extends keyof Owner>(
  owner: Owner,
  functions: Pick<Owner, Name> & ThisType<Owner>,
) {
  // Descriptors carry getters such as `size` over as getters; reading the values here would run
  // them on the wrong object.
  for (const [name, property] of Object.entries(Object.getOwnPropertyDescriptors(functions))) {
    // What the browser has itself stays as it is, and for...in over an array doesn't meet the
    // additions.
    if (!(name in owner)) Object.defineProperty(owner, name, { ...property, enumerable: false })
  }
}
