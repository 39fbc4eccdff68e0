export const chosenFile = {
  /** A desktop browser lets people choose a file where a phone has its camera or its photos. */
  ask(accept: string): Promise<Blob | undefined> {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept })
    return new Promise((resolve) => {
      input.addEventListener('change', () => resolve(input.files?.[0]))
      input.addEventListener('cancel', () => resolve(undefined))
      input.click()
    })
  },
}
