/** Hands a text and a link to another app, which the person chooses. */
import { plugin } from './bridge'

export const socialSharing = plugin('socialSharing', {
  /** Answers "copied" where there are no apps to choose from, and the link waits in the clipboard instead. */
  async share(message: string, link: string): Promise<'shared' | 'copied'> {
    const url = new URL(link, location.href).href
    if (!navigator.share) {
      await navigator.clipboard.writeText(url)
      return 'copied'
    }
    await navigator.share({ text: message, url }).catch(error => {
      // The person has changed their mind.
      if (error.name !== 'AbortError') throw error
    })
    return 'shared'
  },
})
