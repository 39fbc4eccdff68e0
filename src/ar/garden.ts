import { appCfg } from '../core/config'
import type { Page } from '../core/pages'
import { openScene } from './engine'
import { drawFlowers, getExistingArFlowers } from './flowers'
import markup from './garden.html?raw'

/** A garden in augmented reality, in which participants dedicate flowers to people. */
export const garden: Page = {
  id: 'tellgrove',
  editions: ['prynulo'],
  markup,
  beforeShow: getExistingArFlowers,
}

/** The list of the participant's flowers, from which each can be edited. */
export const flowerList: Page = {
  id: 'edit-flowers',
  editions: ['prynulo'],
  markup: `
    <header class="page-header">
      <button class="back" data-action="changePage" data-args='["#tellgrove"]'
        langLabel="prynulo_tellgrove_back"></button>
      <h1 langId="prynulo_edit_flowers_heading"></h1>
      <p class="sub" langId="prynulo_edit_flowers_description"></p>
    </header>
    <section class="card">
      <h2 langId="prynulo_edit_flowers_table_heading"></h2>
      <ul id="my_flowers" class="entries"></ul>
    </section>`,
  beforeShow() {
    drawFlowers()
    getExistingArFlowers()
  },
}

export function viewTellgrove(): Promise<void> {
  // The engine knows its scenes by these spellings.
  const scene = appCfg.app_mode === 'tablet' ? 'TabletPRYN_AR_FloweGarden 1' : 'PRYN_AR_FloweGarden'
  return openScene(`${scene}|load|${appCfg.user_esid}|${appCfg.event_esid}`)
}
