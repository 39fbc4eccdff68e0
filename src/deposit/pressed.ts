let isByKey = false

// Enter in a field presses the form's button, too.
document.addEventListener(
  'click',
  ({ detail }) => {
    isByKey = detail === 0 && document.activeElement?.matches('input') === true
  },
  true,
)

/** Analytics count the taps on a button, not Enter in one of its fields. */
export function reportPressed(report: () => void): void {
  if (!isByKey) report()
}

/** In some fields Enter sends nothing. */
export function ignoreEnter(event: KeyboardEvent): void {
  if (event.key === 'Enter') event.preventDefault()
}
