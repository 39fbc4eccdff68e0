import { all } from './drawing'
import { PL } from './pl'

/** Marks the section of the bottom bar to which the open page belongs. */
export function markSection(name: string): void {
  PL.resetStaticMenuColors()
  for (const part of all(`.base${name}Icon, .base${name}Text`)) {
    part.classList.replace('static-menu-item-primary-color', 'static-menu-item-secondary-color')
  }
}
