/** The tapped picture of a list grows into the large one of the screen that it leads to, which has `class="news-details-picture"`. */
let tapped: HTMLElement | null = null

const name = 'view-transition-name'

export function growFrom(entry: Element): void {
  // Two pictures of one name would stop the whole motion.
  tapped?.style.removeProperty(name)
  tapped = entry.querySelector<HTMLElement>('.picture')
  tapped?.style.setProperty(name, 'story-picture')
}
