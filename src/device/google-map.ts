import { importLibrary, setOptions } from '@googlemaps/js-api-loader'
import type { CourseMap, Place, Stop } from './course-map'
import pin from './participant-pin.svg'

const latLng = ({ latitude, longitude }: Place) => ({ lat: latitude, lng: longitude })

const dot = (colour: string) => ({
  path: google.maps.SymbolPath.CIRCLE,
  scale: 8,
  fillColor: colour,
  fillOpacity: 1,
  strokeColor: '#fff',
  strokeWeight: 3,
  // The label is above the dot.
  labelOrigin: new google.maps.Point(0, -2.5),
})

/** Draws a Google map into `area`. */
export async function googleMap(area: HTMLElement, key: string): Promise<CourseMap> {
  setOptions({ key })
  const { Map: ServiceMap, Polyline } = await importLibrary('maps')
  const { Marker } = await importLibrary('marker')
  const { LatLngBounds } = await importLibrary('core')
  const map = new ServiceMap(area, {
    center: { lat: 0, lng: 0 },
    zoom: 20,
    disableDefaultUI: true,
    clickableIcons: false,
    gestureHandling: 'cooperative',
    zoomControl: true,
  })
  let person: google.maps.Marker | undefined
  return {
    showCourse(stops: Stop[], colour: string) {
      const bounds = new LatLngBounds()
      for (const stop of stops) {
        bounds.extend(latLng(stop))
        if (!stop.label) continue
        const label = { text: stop.label.toUpperCase(), fontSize: '14px', fontWeight: 'bold' }
        new Marker({ map, position: latLng(stop), icon: dot(colour), label })
      }
      const path = stops.map(latLng)
      new Polyline({ map, path, geodesic: true, strokeColor: colour, strokeWeight: 8 })
      map.fitBounds(bounds, 50)
    },
    showPerson(here: Place) {
      // The middle of a picture's lower edge, here the pin's tip, is at the position.
      const icon = { url: pin, scaledSize: new google.maps.Size(40, 40) }
      person ??= new Marker({ map, icon, zIndex: 1 })
      person.setPosition(latLng(here))
    },
  }
}
