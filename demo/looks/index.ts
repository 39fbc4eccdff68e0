import { showLoaderUntil } from '../../src/core/server/loader'
import { updateLanguage } from '../../src/shell/texts'
import '../../assets/index.css'
import type { App } from '../../src/core/app'
import { createOLMboxWarning, createOLMsg, displayMsg } from '../../src/core/dialogs/dialogs'
import { all, draw, html, show } from '../../src/core/drawing'
import { showLogo } from '../../src/core/edition/logo'
import { markSection } from '../../src/core/parts/sections'
import { text } from '../../src/core/texts/text'
import { pause } from '../../src/core/time'
import { startDemo } from '../../src/shell/demo'
import { loadRooms } from '../../src/shell/rooms'
import { startApp } from '../../src/shell/start'
import { cards, heading, lists, people } from './content'
import { controls, fields, icons } from './controls'
import './looks.css'

/** Shows all controls on one page, for people who build pages from them. */
export async function showLooks(app: App): Promise<void> {
  await startDemo()
  startApp(app, window.innerWidth < 760 ? 'mobile' : 'tablet')
  await loadRooms()
  showBars(app)
  const page = document.createElement('section')
  page.className = 'page wide'
  document.querySelector('#main_content_div')?.replaceChildren(page)
  draw(page, [heading, dialogs, controls, fields, cards, lists, people, icons])
}

/** Shows both bars as in an event without games and activities, and with the list of events closed. */
function showBars(app: App): void {
  for (const bar of all('#top_nav_container, #bottom_nav_container')) {
    bar.classList.add('active')
    show([
      bar,
      ...bar.querySelectorAll('.hidden:not(#myEventsArrowUp, .baseGamesLink, .baseActiveLink)'),
    ])
  }
  updateLanguage()
  showLogo(app.logo ?? '')
  draw('#topnavbar_event_name_text', 'Harbour Walk 2027')
  draw('#navbar-bell-number', '3')
  markSection('Home')
}

const openMessage = () => displayMsg(text('time_out'), text('connection_error'), text('ok_text'))

const openForm = () =>
  createOLMsg({
    title: 'Update Your Goal',
    content: html`<label>Goal<input class="money" value="$2,500.00" /></label>`,
    buttons: [{ text: text('ok_text') }, { text: text('cancel_text') }],
  })

const openWarning = () =>
  createOLMboxWarning({
    title: 'Leave this page?',
    message: 'What you typed will be lost.',
    caption: 'Saved donors stay.',
    buttons: [{ text: text('ok_text') }],
  })

const dialogs = html`
  <section class="card">
    <h2>Dialogs</h2>
    <button class="btn" @click=${openMessage}>Message</button>
    <button class="btn ghost" @click=${openForm}>Form</button>
    <button class="btn ghost" @click=${openWarning}>Warning</button>
    <button class="btn ghost" @click=${() => showLoaderUntil(pause(7500))}>Busy indicator</button>
  </section>
`
