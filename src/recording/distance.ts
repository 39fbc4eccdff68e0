const radians = (degrees: number) => (degrees * Math.PI) / 180

/**
 * Returns the distance between two positions: in miles, with "K" in kilometres, with "N" in nautical miles. The
 * rooms only need miles; an app's `custom` script can ask for the others.
 */
export function distance(
  latitude1: number,
  longitude1: number,
  latitude2: number,
  longitude2: number,
  unit?: 'M' | 'K' | 'N',
): number {
  if (latitude1 === latitude2 && longitude1 === longitude2) return 0
  const [from, to] = [radians(latitude1), radians(latitude2)]
  const cosine =
    Math.sin(from) * Math.sin(to) +
    Math.cos(from) * Math.cos(to) * Math.cos(radians(longitude1 - longitude2))
  const degrees = (Math.acos(Math.min(cosine, 1)) * 180) / Math.PI
  // A degree has 60 nautical miles, each of 1.1515 miles.
  const miles = degrees * 60 * 1.1515
  return miles * { M: 1, K: 1.609344, N: 0.8684 }[unit ?? 'M']
}
