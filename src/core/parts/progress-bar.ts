import { appCfg } from '../config'
import { all } from '../drawing'

/** Fills bars as far as a goal is reached: the first steps towards it must be seen. */
export function fillBars(bars: string, percent: number): void {
  for (const bar of all(bars)) {
    bar.style.width = `${percent && Math.max(percent, 10)}%`
    bar.style.background = appCfg.theme.thermo_bar_color
  }
}
