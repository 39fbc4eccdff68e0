/** The icons and themes that people can choose for the heart-shaped course. */
const icons = [
  { id: 1, name: 'Bicycle bell', colour: '#b3261e' },
  { id: 2, name: 'Sunflower', colour: '#a86500' },
]
const themes = [
  { name: 'Orchard', ground: '#dcecd0' },
  { name: 'Evening sky', ground: '#d5dcf3' },
]

const inSvg = (content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 358 236">${content}</svg>`
const heart = (style: string) =>
  `<path pathLength="100" fill="none" stroke-linecap="round" ${style}
    d="M179 214C40 130 70 24 130 24c30 0 44 20 49 36 5-16 19-36 49-36 60 0 90 106-49 190z"/>`

export const heartCourse = {
  success: 1,
  data: [0, 25, 50, 75, 100].flatMap((milestone) =>
    icons.map(({ id }) => ({
      milestone,
      marker_id: String(id),
      filename: `${id}-${milestone}.svg`,
    })),
  ),
  // With a length of -1 people enter one.
  motion_map_lengths_data: [{ id: 1, name: 'Your distance in miles', length: '-1' }],
  motion_map_backgrounds_data: themes.map(({ name }, at) => ({
    name,
    filename: `theme-${at}.svg`,
    thumbnail_filename: `theme-${at}.svg`,
  })),
  motion_map_markers_data: icons.map(({ id, name }) => ({
    id,
    name,
    selected_filename: `icon-${id}.svg`,
    non_selected_filename: `icon-${id}.svg`,
  })),
}

/**
 * Returns a picture by its file's name: "theme-0.svg", "icon-1.svg", or "1-25.svg" for the course after 25 % in the
 * colour of icon 1; undefined for any other name.
 */
export function heartPicture(file: string): string | undefined {
  const [kind, number] = file.replace('.svg', '').split('-')
  if (kind === 'theme') return inSvg(`<path fill="${themes[+number].ground}" d="M0 0h358v236H0z"/>`)
  const icon = icons.find(({ id }) => String(id) === (kind === 'icon' ? number : kind))
  if (!icon) return
  if (kind === 'icon') return inSvg(`<circle cx="179" cy="118" r="80" fill="${icon.colour}"/>`)
  const reached = `stroke="${icon.colour}" stroke-width="14" stroke-dasharray="${number} 200"`
  return inSvg(heart('stroke="#fff" stroke-width="14"') + heart(reached))
}
