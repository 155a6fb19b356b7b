/** Moves an element of the page, as it is, to the end of another, which a selector names. Nothing calls for it yet. */
export function MoveAnElement(Element: string, Target: string): void {
  const moved = document.getElementById(Element)
  if (moved && Target) document.querySelector(Target)?.append(moved)
}
