/** Services whose videos play only on their own pages. */
const outsideServices = ['youtube.com', 'youtu.be', 'vimeo.com', 'videos.desportotv.example']

export function isPlayedHere(address: string): boolean {
  const lowered = address.toLowerCase()
  return !outsideServices.some(service => lowered.includes(service))
}
