// @vitest-environment node
import { afterEach, expect, test, vi } from 'vitest'

afterEach(() => vi.unstubAllEnvs())

/**
 * The settings are read once, while their module loads. So the loaded modules are forgotten and
 * the variables set before the import, or an earlier test's settings would come back.
 */
async function startWith(setting: Record<string, string>) {
  vi.resetModules()
  for (const [name, value] of Object.entries(setting)) vi.stubEnv(name, value)
  return (await import('./settings')).settings
}

test('an empty setting counts as none', async () => {
  const { host, port, databaseUrl, hasDemoData } = await startWith({ HOST: '', PORT: '', DATABASE_URL: '' })
  expect({ host, port, databaseUrl, hasDemoData }).toEqual({
    host: '127.0.0.1',
    port: 8080,
    databaseUrl: '',
    hasDemoData: true,
  })
})

test.each([
  [{ PORT: '80800' }, '端口号'],
  [{ DEMO_DATA: 'true' }, '1（要演示数据）或 0（不要）'],
  [{ SMS_URL: 'sms.example' }, 'https://'],
  [{ DATABASE_URL: 'mysql://farm:secret@db' }, 'postgres://'],
  [{ PUBLIC_ADDRESS: 'farm.example' }, 'https://'],
])('the start ends with %o, and says what it should be', async (setting, shouldBe) => {
  const said = vi.spyOn(console, 'error').mockImplementation(() => undefined)
  // If the exit did nothing, loading would go on past the refused setting. The error stops it
  // there and makes the import reject.
  vi.spyOn(process, 'exit').mockImplementation((code) => {
    throw new Error(`exit ${code}`)
  })
  await expect(startWith(setting)).rejects.toThrow('exit 1')
  expect(said.mock.lastCall).toEqual([expect.stringContaining(shouldBe)])
  // One of the database addresses above has "secret" as its password, which the message must not
  // repeat.
  expect(String(said.mock.lastCall)).not.toContain('secret')
})
