let isByKey = false

// Enter in a field also sends a click to the form's button, with `detail` 0 and the focus still in the field.
document.addEventListener(
  'click',
  ({ detail }) => {
    isByKey = detail === 0 && document.activeElement?.matches('input') === true
  },
  true,
)

/** Reports a tap on a form's button to analytics, which don't count Enter in a field. */
export function reportUnlessEnter(report: () => void): void {
  if (!isByKey) report()
}

/** Keeps Enter in a field from pressing the form's button. */
export function ignoreEnter(event: KeyboardEvent): void {
  if (event.key === 'Enter') event.preventDefault()
}
