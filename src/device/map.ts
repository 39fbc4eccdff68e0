export type Place = { latitude: number; longitude: number }
export type Stop = Place & { label?: string }

/** A map that shows a course with its stops, and the participant's position. */
export type CourseMap = {
  showCourse(stops: Stop[], colour: string): void
  showPerson(here: Place): void
}

/** The demo replaces `open` by a map of its own. */
export const maps = {
  /** Draws a map into `area`; `googleKey` lets the app use Google Maps. */
  open: async (area: HTMLElement, googleKey: string): Promise<CourseMap> =>
    (await import('./google-map')).googleMap(area, googleKey),
}
