export type Place = { latitude: number; longitude: number }
export type Stop = Place & { label?: string }

/** What a map can show: a way with its stops, and where somebody is on it. */
export type CourseMap = {
  showCourse(stops: Stop[], colour: string): void
  showPerson(here: Place): void
}

export const maps = {
  /** Draws a map into an element. */
  open: async (area: HTMLElement, key: string): Promise<CourseMap> =>
    (await import('./google-map')).googleMap(area, key),
}
