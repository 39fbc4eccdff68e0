/** An object, so that the demo and tests can replace `ask`. */
export const chosenFile = {
  /** Lets people choose a file: a desktop browser's replacement for the camera and photos. */
  ask(accept: string): Promise<Blob | undefined> {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept })
    return new Promise((resolve) => {
      input.addEventListener('change', () => resolve(input.files?.[0]))
      input.addEventListener('cancel', () => resolve(undefined))
      input.click()
    })
  },
}
