import type { TextKey } from '../../strings'
import { all, showIf } from '../drawing'
import { PL } from '../pl'

type Tab = {
  bar: string
  id: string
  label: TextKey
  /** In its place where four tabs share the width of a phone. */
  shortLabel?: TextKey
  panel: string
  /** How a choice is reported: category, action and label. */
  report?: [string, string, string]
}

/** The tabs of a room, each under the name of the action that chooses it. */
export function tabSet<Name extends string>(tabs: Record<Name, Tab>) {
  const names = Object.keys(tabs) as Name[]
  const namesOf = (bar: string) => names.filter((name) => tabs[name].bar === bar)

  /** Shows the panel of one tab in place of the others of its bar. */
  function showTab(choice: Name): void {
    for (const name of namesOf(tabs[choice].bar)) {
      const { id, panel } = tabs[name]
      for (const button of all(`#${id}`)) button.ariaPressed = String(name === choice)
      showIf(name === choice, panel)
    }
  }

  function tap(choice: Name): void {
    showTab(choice)
    const { report } = tabs[choice]
    if (report) PL.gaTrackEvent(...report)
  }

  /**
   * A bar with its first tab chosen. What waits for data is hidden: the bar, each tab by itself, or
   * all but the first one, which alone needs no bar. `mark` is a class for the bar.
   */
  function tabBar(bar: string, waiting?: 'bar' | 'tabs' | 'others', mark = ''): string {
    const hidden = (isWaiting: boolean) => (isWaiting ? 'hidden' : '')
    const buttons = namesOf(bar).map((name, at) => {
      const { id, label, shortLabel } = tabs[name]
      const names = `<span class="long-name" langId="${label}"></span>
        <span class="short-name" langId="${shortLabel}"></span>`
      const waits = waiting === 'tabs' || (waiting === 'others' && at > 0)
      return `
        <button id="${id}" class="${hidden(waits)}" aria-pressed="${at === 0}"
          data-action="${name}" ${shortLabel ? `>${names}` : `langId="${label}">`}</button>`
    })
    const waits = waiting === 'bar' || waiting === 'others'
    return `
      <div id="${bar}" class="tabs ${mark} ${hidden(waits)}" role="group">${buttons.join('')}</div>`
  }

  /** The taps on the tabs, also for rooms whose card opens on a certain one. */
  const tabTaps = Object.fromEntries(names.map((name) => [name, () => tap(name)])) as Record<
    Name,
    () => void
  >
  return { showTab, tabBar, tabTaps }
}
