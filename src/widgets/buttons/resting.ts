/**
 * For what can't be tapped for now, as long as something is being sent. `disabled` would drop the focus onto the page, and
 * whoever goes by keyboard or by ear would begin at its top again:
 *
 *   <button type="submit" {...resting(busy)}>
 */
export const resting = (isResting = false, onTap?: () => void) => ({
  'aria-disabled': isResting,
  onClick: (event: Event) => {
    // A form is not sent, a switch stays as it is.
    if (isResting) event.preventDefault()
    else onTap?.()
  },
})
