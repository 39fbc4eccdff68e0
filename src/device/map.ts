export type Place = { latitude: number; longitude: number }
export type Stop = Place & { label?: string }

/** What a map can show: a way with its stops, and where somebody is on it. */
export type CourseMap = {
  showCourse(stops: Stop[], colour: string): void
  showPerson(here: Place): void
}

/** Draws a map into an element; a demo build draws a quiet one of its own. */
export async function openMap(area: HTMLElement, key: string): Promise<CourseMap> {
  if (import.meta.env.MODE !== 'production')
    return (await import('../../demo/device/drawn-map')).drawnMap(area)
  return (await import('./google-map')).googleMap(area, key)
}
