/**
 * Where a picture is loaded from. Those of outside sites that come over an open line, and those that are named as on the
 * club's own site, pass through the app's server.
 */
export function pictureAddress(address: string): string {
  const isSafe = address === '' || address.includes('https://') || /^(\/|data:)/.test(address)
  if (isSafe) return address
  if (address.includes('http://static')) return address.replace('http://', 'https://')
  return `/Proxy/Homescreen.aspx?URL=${address}`
}
