import type { CourseMap, Place, Stop } from '../../src/device/course-map'
import pin from '../../src/device/participant-pin.svg'

/** Draws the course on a plain background, in place of a map. */
export function drawnMap(area: HTMLElement): CourseMap {
  const namespace = 'http://www.w3.org/2000/svg'
  const size = 1000
  let project = (_: Place): [x: number, y: number] => [0, 0]
  const drawing = document.createElementNS(namespace, 'svg')
  drawing.setAttribute('viewBox', `-150 -150 ${size + 300} ${size + 300}`)
  drawing.style.cssText = 'width: 100%; height: 100%; background: #e9efe6'
  area.replaceChildren(drawing)

  function add(kind: string, values: Record<string, string | number>, text = ''): Element {
    const element = document.createElementNS(namespace, kind)
    for (const [key, value] of Object.entries(values)) element.setAttribute(key, String(value))
    element.textContent = text
    drawing.append(element)
    return element
  }

  let person: Element | undefined
  return {
    showCourse(stops: Stop[], colour: string) {
      const range = (values: number[]) => [Math.min(...values), Math.max(...values)]
      const [west, east] = range(stops.map(({ longitude }) => longitude))
      const [south, north] = range(stops.map(({ latitude }) => latitude))
      const extent = Math.max(east - west, north - south) || 1
      project = ({ latitude, longitude }) => [
        ((longitude - west) / extent) * size,
        ((north - latitude) / extent) * size,
      ]
      const points = stops.map((stop) => project(stop).join()).join(' ')
      const line = { fill: 'none', 'stroke-linejoin': 'round', 'stroke-linecap': 'round' }
      add('polyline', { points, ...line, stroke: colour, 'stroke-width': 22 })
      for (const stop of stops.filter(({ label }) => label)) {
        const [cx, cy] = project(stop)
        add('circle', { cx, cy, r: 26, fill: colour })
        const place = { x: cx, y: cy - 44, 'text-anchor': 'middle', 'font-size': 42 }
        const halo = { stroke: '#fff', 'stroke-width': 12, 'paint-order': 'stroke' }
        add('text', { ...place, ...halo, 'font-weight': 700 }, stop.label?.toUpperCase())
      }
    },
    showPerson(here: Place) {
      const [x, y] = project(here)
      person?.remove()
      person = add('image', { href: pin, x: x - 60, y: y - 120, width: 120, height: 120 })
    },
  }
}
