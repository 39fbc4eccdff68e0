import type { CourseMap } from './course-map'

/** The demo replaces `open` by a map of its own. */
export const maps = {
  /** Draws a map into `area`; `googleKey` lets the app use Google Maps. */
  open: async (area: HTMLElement, googleKey: string): Promise<CourseMap> =>
    (await import('./google-map')).googleMap(area, googleKey),
}
