export type Place = { latitude: number; longitude: number }
export type Stop = Place & { label?: string }

/** A map that shows a course with its stops, and the participant's position. */
export type CourseMap = {
  showCourse(stops: Stop[], colour: string): void
  showPerson(here: Place): void
}
