/*
 * Sends the servers what the app itself wouldn't, and checks how that ends: odd values are refused
 * below status 500, and forms are limited in size and number of parts. The last two tests look at
 * what is logged: no line breaks from a request, no values from a query. Requests go through
 * `connect`; only the failed query goes to `db` directly.
 */
import sharp from 'sharp'
import { expect, test, vi } from 'vitest'
import { connect, db } from '../tests/harness/servers'
import { signIn } from '../tests/harness/phone'
import { demoUser } from './demo'
import { withoutValues } from './log'
import { users } from './tables'

/**
 * 15,000 different characters of three bytes each in UTF-8, so 45,000 bytes. As none repeats,
 * PostgreSQL can't compress them to the size that an index entry may have.
 */
const long = Array.from({ length: 15_000 }, (_, place) => String.fromCharCode(0x4e00 + place)).join('')

test('what the app would never send is refused, and no error', async () => {
  const reach = connect()
  await signIn(reach)
  const post = (address: string, fields: object) =>
    reach(address, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(fields) })
  const emptyPhoto = new FormData()
  emptyPhoto.set('key', '100')
  emptyPhoto.set('uid', String(demoUser.id))
  emptyPhoto.set('file', new File([], 'photo.jpg'))
  const photoForText = new FormData()
  photoForText.set('address', new File(['a photo'], 'photo.jpg'))
  const greenhouse = '/jilan-boot/a/common/iotIndex/api?key=1005&userId=100001&dpId='
  // All requests start while this object is built; the loop below only awaits them. 99999999999 is
  // above 2,147,483,647, the highest 32-bit integer, and `%00` stands for the character NUL, which
  // PostgreSQL's texts can't hold.
  const answers = {
    'a number out of range': reach(`${greenhouse}99999999999`),
    'a fraction': reach(`${greenhouse}1.5`),
    'a character that the database lacks': reach('/jilan/a/common/service/api?key=208&uid=100001&tag=%00'),
    'the same in a picture': reach('/cloud/%00.png'),
    'the same in an article': reach('/h5/articles/%00'),
    'a record for a text': post('/jilan/a/common/personal/api', { key: 50103, phone: demoUser.phone, password: {} }),
    'a text too long for an index': post('/jilan/a/common/personal/api', {
      key: 50104,
      phone: long,
      newpwd: 'harvest',
    }),
    'a text longer than any': post('/phone/place/position', { address: long + long }),
    'more than any photo': post('/phone/place/position', { address: 'x'.repeat(16 * 1024 * 1024) }),
    'a signature of other characters': post('/phone/payment', { order: `&sign=${'é'.repeat(64)}` }),
    'lists in lists': reach('/phone/place/position', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: `{"address":${'['.repeat(30_000)}${']'.repeat(30_000)}}`,
    }),
    'an empty photo': reach('/jilan/a/common/util/api', { method: 'POST', body: emptyPhoto }),
    'a photo for a text': reach('/phone/place/position', { method: 'POST', body: photoForText }),
    'a broken form': reach('/phone/payment', { method: 'POST', headers: { 'Content-Type': 'multipart/form-data' } }),
  }
  // `what` becomes the message of a failed check, so it names the case.
  for (const [what, answer] of Object.entries(answers)) expect((await answer).status, what).toBeLessThan(500)
  // The loop would also be content with a success, so the refusal is checked here by its exact
  // status.
  expect((await answers['a photo for a text']).status).toBe(400)
})

test('a form may be large where it brings a photo, but not of many parts', async () => {
  // Noise hardly compresses. A plain green area would shrink to a tiny PNG, and the check for more
  // than 64 KiB below would fail.
  const noise = { type: 'gaussian', mean: 128, sigma: 30 } as const
  const grainy = { width: 400, height: 400, channels: 3, background: '#3f9d3a', noise } as const
  const photo = await sharp({ create: grainy }).png().toBuffer()
  async function send(address: string, otherParts: number) {
    const form = new FormData()
    form.set('key', '100')
    form.set('uid', String(demoUser.id))
    form.set('file', new File([new Uint8Array(photo)], 'photo.png'))
    // `append` adds a part each time, where `set` would replace the one before.
    for (let part = 0; part < otherParts; part++) form.append('note', '')
    return (await reach(address, { method: 'POST', body: form })).status
  }
  const reach = connect()
  // A guest's isn't even looked at.
  expect(await send('/jilan/a/common/util/api', 200)).toBe(401)
  await signIn(reach)
  expect(photo.length).toBeGreaterThan(64 * 1024)
  expect(await send('/jilan/a/common/util/api', 3)).toBe(200)
  // 501 is the status that `unanswered` gives: no handler was found for this form, though it has
  // the same key as the one accepted above.
  expect(await send('/jilan/a/common/util/api', 200)).toBe(501)
  // Same photo and same parts as in the accepted request; only the path differs.
  expect(await send('/jilan/a/common/service/api', 3)).toBe(413)
})

test('a request can’t inject lines into the log', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined)
  // No operation answers here, so `unanswered` logs the path and the key, in which `%0A` has
  // become a line break again.
  await connect()(`/jilan/a/common/nothing?key=${encodeURIComponent('1\n短信 13800138000：')}`)
  expect(log).toHaveBeenCalledOnce()
  expect(log.mock.calls[0]).toEqual([expect.not.stringContaining('\n')])
})

test('a failed query is told without its values', async () => {
  const row = { phone: demoUser.phone, password: 'salt.key', name: '张伟', createdAt: new Date() }
  // The insert is meant to fail and go through `withoutValues`. If it succeeded, `String` would
  // give a text without the query, and the next check would fail.
  const error = await db.insert(users).values(row).then(String, withoutValues)
  expect(error).toContain('insert into "users"')
  expect(error).toContain('operations.test.ts')
  expect(error).not.toMatch(/salt|13800138000/)
})
