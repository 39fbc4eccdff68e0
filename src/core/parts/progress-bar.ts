import { appCfg } from '../config'
import { all } from '../drawing'

/** Sets the width of progress bars. Any progress fills at least 10 %, so that it is visible. */
export function fillBars(bars: string, percent: number): void {
  for (const bar of all(bars)) {
    bar.style.width = `${percent && Math.max(percent, 10)}%`
    bar.style.background = appCfg.theme.thermo_bar_color
  }
}
