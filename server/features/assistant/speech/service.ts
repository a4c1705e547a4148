import { askOutside } from '../../../outsideServices'

let token: { text: string; until: number } | undefined

/** Lets our servers ask the speech service; undefined where no setting names one. Phones never see it. */
export async function serviceToken(): Promise<string | undefined> {
  if (token && Date.now() < token.until) return token.text
  const reply = await askOutside<{ access_token: string; expires_in: number }>('speech', {
    path: '/oauth/2.0/token',
    fields(key) {
      const [id = '', secret = ''] = key.split(':')
      return { grant_type: 'client_credentials', client_id: id, client_secret: secret }
    },
  })
  if (!reply) return undefined
  // Half its time, so that none runs out on its way.
  token = { text: reply.access_token, until: Date.now() + reply.expires_in * 500 }
  return token.text
}

/** Says a text as an mp3. */
export async function sayByService(fields: Record<string, string>): Promise<Uint8Array | undefined> {
  const tok = await serviceToken()
  if (!tok) return undefined
  return askOutside('speech', { path: '/text2audio', fields: () => ({ ...fields, tok }), gives: 'audio' })
}
