import { all, isShown } from '../drawing'
import { PL } from '../pl'

/** Marks the section of the bottom bar to which the open page belongs. */
export function markSection(name: string): void {
  PL.resetStaticMenuColors()
  for (const link of all(`.base${name}Link`)) link.ariaCurrent = 'page'
  for (const part of all(`.base${name}Icon, .base${name}Text`)) {
    part.classList.replace('static-menu-item-primary-color', 'static-menu-item-secondary-color')
  }
}

/** Marks the bell or the cog of the top bar while its page is open; `link` selects the icon's link. */
export function markTopIcon(link: string): void {
  PL.resetStaticMenuColors()
  for (const icon of all(`${link} i`)) {
    icon.classList.replace('topnavbar-icon-default-color', 'topnavbar-icon-secondary-color')
  }
}

/** Whether the bottom bar has a section. */
export const hasSection = (name: string): boolean => isShown(`.base${name}Link`)
