/** What the phone says about itself. */
export function systemInformation() {
  const [, android, ios] = /Android ([\d.]+)|OS ([\d_]+) like Mac/.exec(navigator.userAgent) ?? []
  return {
    system: ios ? 'iOS' : android ? 'Android' : 'other',
    version: (ios?.replaceAll('_', '.') ?? android) || '0',
  }
}
