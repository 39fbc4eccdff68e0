const twoDigits = (number: number) => String(number).padStart(2, '0')

/** Returns a saved activity's duration, for example "01:02": rounded to minutes, at least one. */
export function msToHM(time: number): string {
  const minutes = Math.max(Math.round(time / 60_000), 1)
  return `${twoDigits(Math.floor(minutes / 60))}:${twoDigits(minutes % 60)}`
}

/** Returns the duration shown while recording, for example "01:02:03". */
export function msToHMS(time: number): string {
  const seconds = Math.floor(time / 1000)
  const parts = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
  return parts.map(twoDigits).join(':')
}
