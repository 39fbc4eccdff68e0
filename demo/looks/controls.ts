/*
 * Holds sample markup for buttons, choices, form fields and icons, as templates without handlers.
 * States are given by attributes, such as `disabled`, `aria-pressed` and `aria-invalid`, and not
 * by extra classes, so a sample shows a state only while its attribute is right. Each button
 * inside a form here has `type="button"`, because a button without a type submits its form, which
 * would reload the page. `controls` gathers the button templates, while `fields` and `icons` are
 * exported on their own.
 */
import { html } from '../../src/core/drawing'
import { iconNames } from '../../src/core/icon-names'

/**
 * Buttons that show only an icon need an `aria-label`, as they have no text to be read out. The
 * one with `icon-word` keeps its word in a `span` beside the icon, so that styles can treat the
 * word apart from it. The `react` button appears both unpressed and pressed, with the same classes
 * and icon, so any difference between the two comes from `aria-pressed` alone. The same holds for
 * the pressed heart. These buttons stand in no form, so they do without a type.
 */
const buttons = html`
  <section class="card">
    <h2>Buttons</h2>
    <button class="btn">btn</button>
    <button class="btn ghost">btn ghost</button>
    <button class="btn" disabled>btn, disabled</button>
    <div class="row">
      <button class="btn small">btn small</button>
      <button class="quiet">quiet</button>
      <button class="quiet">
        <i class="icon-pencil"></i><span class="icon-word">icon-word</span>
      </button>
      <button class="icon-button" aria-label="Search"><i class="icon-search"></i></button>
      <small>icon-button</small>
    </div>
    <div class="row">
      <button class="react" aria-pressed="false"><i class="icon-party-popper"></i>react</button>
      <button class="react" aria-pressed="true"><i class="icon-party-popper"></i>pressed</button>
      <button class="quiet" aria-pressed="true"><i class="icon-heart"></i>8</button>
    </div>
    <div class="confirmed">
      <i class="icon-check"></i>confirmed
      <button class="icon-button" aria-label="Undo"><i class="icon-undo-2"></i></button>
    </div>
  </section>
`

/**
 * In each group of tabs, and in the chips, exactly one button is pressed, because these choose one
 * of several. Nothing here enforces that, so a sample with two pressed buttons would show a state
 * that makes no sense for tabs. Among the actions each button is on or off by itself: WhatsApp is
 * on and LinkedIn off, while Email is a link and has no such state. The second group of tabs has
 * longer words, which shows how the tabs cope with less room.
 */
const choices = html`
  <section class="card">
    <h2>Choices</h2>
    <small>tabs, with aria-pressed</small>
    <div class="tabs" role="group">
      <button aria-pressed="true">Me</button>
      <button aria-pressed="false">Team</button>
      <button aria-pressed="false">Event</button>
    </div>
    <div class="tabs" role="group">
      <button aria-pressed="true">My Donations</button>
      <button aria-pressed="false">Team Donations</button>
      <button aria-pressed="false">Enter Donations</button>
    </div>
    <small>actions; with aria-pressed they are on or off</small>
    <div class="actions">
      <a href="#looks"><i class="icon-mail"></i>Email</a>
      <button aria-pressed="true"><i class="icon-whatsapp"></i>WhatsApp</button>
      <button aria-pressed="false"><i class="icon-linkedin"></i>LinkedIn</button>
    </div>
  </section>
  <div class="chips" role="group">
    <button aria-pressed="true">chips</button>
    <button aria-pressed="false">All Events</button>
    <button aria-pressed="false">My Event</button>
    <button aria-pressed="false">My Company</button>
  </div>
`

/** The toolbar and the reply form. Both stay on the screen only as long as this element around them does. */
const floating = html`
  <div>
    <div class="toolbar">
      <button>toolbar</button>
      <button class="btn small">Save</button>
    </div>
    <form class="reply" style="margin-block: 16px">
      <button type="button" class="icon-button" aria-label="Add a photo">
        <i class="icon-camera"></i>
      </button>
      <textarea rows="1" aria-label="Reply" placeholder="reply"></textarea>
      <button type="button" class="btn" aria-label="Send"><i class="icon-arrow-up"></i></button>
    </form>
  </div>
`

/** All buttons. */
export const controls = [buttons, choices, floating]

/** All form fields. A blank placeholder lets the styles hide the button that clears an empty field. */
export const fields = html`
  <form class="card">
    <h2>Fields</h2>
    <label>Username<input value="ana.torres" /></label>
    <div class="field">
      <label for="looks-password">field, password</label>
      <span class="password">
        <input id="looks-password" type="password" aria-invalid="true" />
        <button type="button" class="icon-button" aria-label="Show password">
          <i class="icon-eye"></i>
        </button>
      </span>
      <span class="problem">problem: shows while the field is aria-invalid</span>
    </div>
    <div class="pair">
      <label class="required">
        <span>required</span><input aria-invalid="true" placeholder="B3H 1A1" />
        <span class="problem">Please enter a zip code.</span>
      </label>
      <label><span>pair</span><select><option>NS</option></select></label>
    </div>
    <label>
      clear
      <span class="clear">
        <input value="27 Wharf Street" placeholder=" " />
        <button type="button" class="icon-button" aria-label="Clear"><i class="icon-x"></i></button>
      </span>
    </label>
    <div class="inline">
      <div class="search">
        <button type="button" class="icon-button" aria-label="Search"><i class="icon-search"></i></button>
        <input type="search" aria-label="Search" placeholder="inline, search" />
      </div>
      <button type="button" class="btn small">Find</button>
    </div>
    <label>money<input class="money" value="$250.00" /></label>
    <label>Message<textarea rows="3"></textarea></label>
    <label class="check"><input type="checkbox" checked />check</label>
    <label class="switch">switch<input type="checkbox" role="switch" checked /></label>
    <div class="editor">
      <div>
        <button type="button" class="icon-button" aria-pressed="true" aria-label="Bold">
          <i class="icon-bold"></i>
        </button>
        <button type="button" class="icon-button" aria-label="Italic"><i class="icon-italic"></i></button>
      </div>
      <div class="prose" contenteditable="true" style="height: 6rem"><p>editor, prose</p></div>
    </div>
  </form>
`

/**
 * Draws one entry for each name in `iconNames`, in the order of that list, so an icon added there
 * appears here without a change. The names have to come without the prefix: `heart` becomes the
 * class `icon-heart` and the same words beside it, which can be copied into markup as they are.
 */
export const icons = html`
  <section class="card">
    <h2>Icons</h2>
    <div class="pair">
      ${iconNames.map((name) => html`<small><i class="icon-${name}"></i> icon-${name}</small>`)}
    </div>
  </section>
`
