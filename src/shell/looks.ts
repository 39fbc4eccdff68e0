/*
 * Shows a sample page of the app's controls inside the app's own frame. `showLooks` starts the
 * demo and the app, swaps the top and bottom bars for fuller copies, and replaces the content of
 * the main area with the template `looks`. The amounts and names in it are fixed samples, not data
 * from the platform. Three of its buttons open real dialogs through the small functions above the
 * template.
 */
import '../../assets/index.css'
import type { Edition } from '../core/config'
import { closeModal, createOLMboxWarning, createOLMsg, displayMsg } from '../core/dialogs'
import { draw, html, show } from '../core/drawing'
import { showLogo } from '../core/edition'
import { PL } from '../core/pl'
import { markSection } from '../core/sections'
import { text } from '../core/text'
import { startDemo } from './demo'
import { frame } from './frame'
import { startApp } from './start'

/** All controls side by side, for those who build pages from them. */
export async function showLooks(edition: Edition): Promise<void> {
  await startDemo()
  // The width is read once: 759 pixels start the phone mode and 760 the tablet mode, and resizing
  // the window later doesn't change that.
  startApp(edition, window.innerWidth < 760 ? 'mobile' : 'tablet')
  showWholeBars(edition)
  const page = document.createElement('section')
  page.className = 'page wide'
  // Removes whatever the main area held, so the sample page stands there alone.
  document.querySelector('#main_content_div')?.replaceChildren(page)
  draw(page, looks)
}

/** With every section, also those that this build does not have. */
function showWholeBars(edition: Edition): void {
  const whole = document.createElement('div')
  // Parses a fresh copy of the frame outside the document, with its classes as `frame` writes
  // them. The bars are looked up in this copy, because the document has elements with the same
  // ids.
  whole.innerHTML = frame()
  for (const id of ['top_nav_container', 'bottom_nav_container']) {
    const bar = whole.querySelector(`#${id}`) as HTMLElement
    bar.classList.add('active')
    // The bar is listed itself, since `querySelectorAll` finds only what is inside it. Leaving out
    // `i` keeps the upward arrow hidden beside the downward one. Games and Active stay hidden too,
    // so the bottom bar shows six of its eight sections.
    show([bar, ...bar.querySelectorAll('.hidden:not(i, .baseGamesLink, .baseActiveLink)')])
    document.querySelector(`#${id}`)?.replaceWith(bar)
  }
  // The fresh bars have only `langId` keys in place of texts. This and the calls below come after
  // the swap, because they are meant for the new bars and not for the ones just removed.
  PL.updateLanguage()
  showLogo(edition.logo ?? '')
  draw('#topnavbar_event_name_text', 'Harbour Walk 2027')
  draw('#navbar-bell-number', '3')
  markSection('Home')
}

/**
 * This function and the two below must stand above `looks`, whose template reads them while the
 * module loads. Their calls of `text` run only at a click, so they use the texts of that moment.
 */
const messageBox = () => displayMsg(text('time_out'), text('connection_error'), text('ok_text'))

/**
 * Both buttons just close the box, and the typed goal isn't read.
 */
const formBox = () =>
  createOLMsg({
    title: 'Update Your Goal',
    content: html`<label>Goal<input class="money" value="$2,500.00" /></label>`,
    buttons: [
      { text: text('ok_text'), onclick: closeModal },
      { text: text('cancel_text'), onclick: closeModal },
    ],
  })

const warningBox = () =>
  createOLMboxWarning({
    title: 'Leave this page?',
    message: 'What you typed will be lost.',
    caption: 'Saved donors stay.',
    buttons: [{ text: text('ok_text'), onclick: closeModal }],
  })

/**
 * Nothing here is calculated, so figures that belong together must be changed together: $1,234.50
 * of $2,000 is 61.7 percent, written as 62 in both the bar's width and the line below it, and the
 * amount returns in the ranking. States such as `disabled`, `aria-pressed` and `aria-invalid` are
 * fixed too, to show how each looks. The eye button has the type `button`, because without it a
 * click would submit the form.
 */
const looks = html`
  <h1>Hello, Ana!</h1>
  <p class="sub">Saturday, May 15, 2027 <b>| 144 days to go!</b></p>

  <section class="card hero">
    <div class="row">
      <div><small>Raised</small><strong>$1,234.50</strong></div>
      <div>
        <small>Goal <i class="icon-pencil"></i></small><strong class="dim">$2,000</strong>
      </div>
    </div>
    <div class="bar"><div style="width: 62%"></div></div>
    <div class="row">
      <small>62% of your goal</small>
      <a href="#looks">Edit my page <i class="icon-chevron-right"></i></a>
    </div>
  </section>

  <section class="card">
    <h2>Buttons and boxes</h2>
    <button class="btn" @click=${messageBox}>Message box</button>
    <button class="btn ghost" @click=${formBox}>Form box</button>
    <button class="btn ghost" @click=${warningBox}>Warning box</button>
    <button class="btn" disabled>Not yet</button>
    <button class="btn small" @click=${() => PL.showLoader()}>Busy indicator</button>
    <div class="tabs" role="group">
      <button aria-pressed="true">Me</button>
      <button aria-pressed="false">Team</button>
      <button aria-pressed="false">Event</button>
    </div>
  </section>

  <form class="card">
    <h2>Fields</h2>
    <label>Username<input value="ana.torres" /></label>
    <label>
      Password
      <span class="password">
        <input type="password" value="secret" />
        <button type="button" class="icon-button" aria-label="Show password">
          <i class="icon-eye"></i>
        </button>
      </span>
    </label>
    <label class="required">
      <span>Zip</span><input aria-invalid="true" placeholder="B3H 1A1" />
      <span class="problem">Please enter a zip code.</span>
    </label>
    <label>Province<select><option>NS</option></select></label>
    <label>Message<textarea rows="3"></textarea></label>
    <label class="check"><input type="checkbox" checked /> Remember My Username</label>
    <label class="switch">Event news<input type="checkbox" role="switch" checked /></label>
  </form>

  <header class="page-header">
    <button class="back" aria-label="Back"></button>
    <h1>My Account</h1>
    <p class="sub">Your settings, your events and help</p>
  </header>
  <div class="rows">
    <button><i class="icon-bell"></i><span>Push Notifications</span><i class="icon-chevron-right"></i></button>
    <button><i class="icon-log-out"></i><span>Log Out</span><i class="icon-chevron-right"></i></button>
  </div>

  <section class="card">
    <div class="head"><h2>Badges</h2><a href="#looks">View all</a></div>
    <div class="badges">
      <div><span><i class="icon-trophy"></i></span>First donation</div>
      <div><span><i class="icon-medal"></i></span>$500 club</div>
      <div class="off"><span><i class="icon-users"></i></span>Team of 5</div>
    </div>
  </section>

  <section class="card">
    <h2>Top fundraisers</h2>
    <ol class="rank">
      <li><b>1</b>Marcus Bell<span>$4,120</span></li>
      <li><b>2</b>Priya Nair<span>$3,985</span></li>
      <li class="me"><b>7</b>Ana Torres<span>$1,234.50</span></li>
    </ol>
  </section>

  <p class="notice">No events were found near that zip code. Please try again.</p>

  <div class="card empty">
    <i class="icon-mail"></i>
    <p>No messages yet</p>
  </div>
`
