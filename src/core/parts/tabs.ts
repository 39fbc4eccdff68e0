import type { TextKey } from '../../strings'
import { find, showIf } from '../drawing'
import { PL } from '../pl'

type Tab = {
  /** The id of the bar with this tab. */
  bar: string
  id: string
  label: TextKey
  /** A shorter label for phones, where four tabs share the width. */
  shortLabel?: TextKey
  /** The selector of what the tab shows. */
  panel: string
  /** The analytics event of a tap: category, action and label. */
  report?: [string, string, string]
}

type BarOptions = {
  /** What depends on data: the whole bar, all tabs in it, or the bar with all tabs but the first. */
  hiddenAtFirst?: 'bar' | 'tabs' | 'bar and later tabs'
}

/** Makes the tabs of a room. Each key of `tabs` is also the name of the action that chooses the tab. */
export function tabSet<Name extends string>(tabs: Record<Name, Tab>) {
  const names = Object.keys(tabs) as Name[]
  const namesOf = (bar: string) => names.filter((name) => tabs[name].bar === bar)

  /** Shows the panel of one tab, and hides those of the others in the same bar. */
  function showTab(choice: Name): void {
    for (const name of namesOf(tabs[choice].bar)) {
      const { id, panel } = tabs[name]
      find(`#${id}`)?.setAttribute('aria-pressed', String(name === choice))
      showIf(name === choice, panel)
    }
  }

  function tap(choice: Name): void {
    showTab(choice)
    const { report } = tabs[choice]
    if (report) PL.gaTrackEvent(...report)
  }

  /** The markup of a bar, with its first tab chosen. */
  function tabBar(bar: string, { hiddenAtFirst }: BarOptions = {}): string {
    const hidden = (isHidden: boolean) => (isHidden ? 'hidden' : '')
    const buttons = namesOf(bar).map((name, at) => {
      const { id, label, shortLabel } = tabs[name]
      const bothLabels = `<span class="long-name" langId="${label}"></span>
        <span class="short-name" langId="${shortLabel}"></span>`
      const isTabHidden =
        hiddenAtFirst === 'tabs' || (hiddenAtFirst === 'bar and later tabs' && at > 0)
      return `
        <button id="${id}" class="${hidden(isTabHidden)}" aria-pressed="${at === 0}"
          data-action="${name}" ${shortLabel ? '' : `langId="${label}"`}>${shortLabel ? bothLabels : ''}</button>`
    })
    const isBarHidden = hiddenAtFirst === 'bar' || hiddenAtFirst === 'bar and later tabs'
    return `
      <div id="${bar}" class="tabs ${hidden(isBarHidden)}" role="group">${buttons.join('')}</div>`
  }

  /** The actions of the tabs. Cards that open with a certain tab call them, too. */
  const tabTaps = Object.fromEntries(names.map((name) => [name, () => tap(name)])) as Record<
    Name,
    () => void
  >
  return { showTab, tabBar, tabTaps }
}
