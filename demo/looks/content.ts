/*
 * Holds sample markup for the looks of headers, cards, lists and posts, with made-up content.
 * Nothing here reacts to a press: links lead to `#looks`, buttons have no handlers, and only
 * native elements such as `details` and checkboxes change by themselves. The templates are grouped
 * into the exported arrays `cards`, `lists` and `people`, while `heading` stands alone. An entry
 * can have several elements side by side, so whatever draws the arrays can't count on one root for
 * each.
 */
import { html } from '../../src/core/drawing'

// The texts of the samples name their classes, such as "card hero" or "awaited".

/** The two kinds of page headers: a title alone, and one with a back button. */
export const heading = html`
  <h1>Hello, Ana!</h1>
  <p class="sub">Saturday, May 15, 2027 <b>| 144 days to go!</b></p>
  <header class="page-header">
    <button class="back" aria-label="Back"></button>
    <h1>page-header</h1>
    <p class="sub">with back and sub</p>
  </header>
`

/**
 * The bar's width is written by hand and has to fit the figures: $1,234.50 of $2,000 is 61.7%, so
 * both the bar and the text say 62%. The `awaited` element has no text, so whatever it shows comes
 * from its class alone.
 */
const dark = html`
  <section class="card hero">
    <div class="row">
      <div><small>card hero</small><strong>$1,234.50</strong></div>
      <div class="editable-figure">
        <small>editable-figure</small>
        <button aria-label="Edit"><i class="icon-pencil"></i></button>
        <strong class="dim">$2,000</strong>
      </div>
    </div>
    <div class="bar"><div style="width: 62%"></div></div>
    <div class="row">
      <div><small>awaited</small><strong class="awaited"></strong></div>
    </div>
    <div class="row">
      <small>62%</small>
      <a href="#looks">Edit my page <i class="icon-chevron-right"></i></a>
    </div>
    <button class="btn light">btn light</button>
  </section>
`

/**
 * Here too the numbers belong together: 87.6 of 120 is 73%, in the text and in the bar. Both folds
 * start closed because they lack `open`. The second has nothing but its summary, which shows how
 * two folds look one below the other.
 */
const white = html`
  <section class="card">
    <div class="head"><h2>card, head</h2><a href="#looks">View all</a></div>
    <div class="row">
      <div><small>row</small><strong>87.6 <small>73%</small></strong></div>
      <div><small>Goal</small><strong class="dim">120</strong></div>
    </div>
    <div class="bar"><div style="width: 73%"></div></div>
    <details class="fold">
      <summary>fold<i class="icon-chevron-down"></i></summary>
      <p>A long list, behind its heading.</p>
    </details>
    <details class="fold"><summary>fold<i class="icon-chevron-down"></i></summary></details>
  </section>
`

/**
 * Three badges fill one line of `thirds`, the last one in its `off` state. The emblem is a header
 * of its own beside the card, not inside it, so this template has two root elements.
 */
const badges = html`
  <section class="card">
    <h2>Badges</h2>
    <div class="badges thirds">
      <div><span><i class="icon-trophy"></i></span>badges thirds</div>
      <div><span><i class="icon-trophy"></i></span>$500 club</div>
      <div class="off"><span><i class="icon-users"></i></span>off</div>
    </div>
    <div class="row">
      <b class="tile"><i class="icon-footprints"></i></b>
      <small>tile</small>
      <div class="stamps">
        <span><i class="icon-trophy"></i></span><span><i class="icon-trophy"></i></span>
      </div>
      <small>stamps</small>
    </div>
  </section>
  <header class="emblem">
    <span><i class="icon-footprints"></i></span>
    <h1>emblem</h1>
    <p class="sub"><i class="icon-circle-check"></i> <b>YOU'RE IN!</b> 5 days left</p>
  </header>
`

/**
 * The empty and the done card share one structure, an icon followed by a paragraph, and differ
 * only in their second class, icon and words. The notice is a plain paragraph and no card.
 */
const notices = html`
  <p class="notice"><i class="icon-triangle-alert"></i>notice: please review the details below.</p>
  <div class="card empty">
    <i class="icon-mail"></i>
    <p>card empty: no messages yet</p>
  </div>
  <div class="card done">
    <i class="icon-circle-check"></i>
    <p>card done: thank you!</p>
  </div>
`

/**
 * These four entries draw more than four blocks: `badges` brings two and `notices` three.
 */
export const cards = [dark, white, badges, notices]

/**
 * The children of `rows` can be buttons, `details`, labels or plain blocks, and the samples cover
 * each. The `details` row is open from the start, as its actions would otherwise be hidden. The
 * label wraps its checkbox, so a press on the words toggles it too. The `off` row is a `div`, so
 * it can't be focused or pressed like the buttons above it.
 */
const rows = html`
  <div class="rows">
    <button><i class="icon-bell"></i><span>rows</span><i class="icon-chevron-right"></i></button>
    <button>
      <b class="tile"><i class="icon-bike"></i></b>
      <span>Ride to the Lighthouse<small>with a tile and small</small></span>
      <i class="icon-chevron-right"></i>
    </button>
    <details open>
      <summary>
        <b class="avatar">M</b><span>Marcus Bell<small>details, with an avatar</small></span>
        <i class="icon-chevron-down"></i>
      </summary>
      <div class="actions">
        <a href="#looks"><i class="icon-mail"></i>Email</a>
        <a href="#looks"><i class="icon-message-circle"></i>SMS</a>
      </div>
    </details>
    <label class="check">
      <input type="checkbox" checked />
      <span>check<small>A choice with an explanation.</small></span>
    </label>
    <div class="off"><i class="icon-lock"></i><span>off</span></div>
  </div>
`

/**
 * Shows four shapes of an entry: two plain blocks, an open `details` with buttons, a closed one
 * with a button beside it, and a name with a button. The cheer button stands outside its
 * `details`, because inside the summary a press on it would be mixed up with folding the entry.
 */
const entries = html`
  <section class="card">
    <h2>entries</h2>
    <ul class="entries">
      <li>
        <div>Garmin<small>May 6, 2027</small></div>
        <div>4.1 mi<small>1 hr 18 min</small></div>
      </li>
      <li>
        <details open>
          <summary>
            <div>Walk<small>details, with buttons</small></div>
            <div>3.2 mi<small>1 hr 5 min</small></div>
          </summary>
          <div class="buttons">
            <button class="btn small ghost">Edit</button>
            <button class="btn small ghost">Delete</button>
          </div>
        </details>
      </li>
      <li>
        <details>
          <summary>
            <span>Priya Nair<small><b>$1,420</b> / $1,500</small></span>
            <i class="icon-chevron-down"></i>
          </summary>
        </details>
        <button class="react" aria-pressed="false"><i class="icon-party-popper"></i>8 Cheers</button>
      </li>
      <li><span>Leo Torres</span><button class="btn small ghost">Check In</button></li>
    </ul>
  </section>
`

/**
 * The ranks are written out in `b` elements, as the numbering of an `ol` would call the second
 * item 2 and not 7. In the table of matches only the sorted column has `aria-sort` and the single
 * arrow, and the other one shows the double chevron. The `div` around each `dt` and `dd` keeps a
 * term and its value together as one block.
 */
const figures = html`
  <section class="card">
    <h2>rank</h2>
    <ol class="rank">
      <li><b>1</b>Marcus Bell<span>$4,120</span></li>
      <li class="me"><b>7</b>me<span>$1,234.50</span></li>
    </ol>
    <table class="rank">
      <thead><tr><th>Rank</th><th>Name</th><th>Total Raised</th></tr></thead>
      <tbody><tr><td><b>1</b></td><td>as a table</td><td>$4,120</td></tr></tbody>
    </table>
  </section>
  <table class="card matches">
    <thead><tr>
      <th aria-sort="ascending"><button>Name<i class="icon-arrow-up"></i></button></th>
      <th><button>Email<i class="icon-chevrons-up-down"></i></button></th>
    </tr></thead>
    <tbody><tr>
      <td>matches<small>Tide Walkers</small></td><td>ana.torres@example.org</td>
      <td>
        <button class="icon-button" aria-label="Select"><i class="icon-chevron-right"></i></button>
      </td>
    </tr></tbody>
  </table>
  <section class="card">
    <dl class="facts">
      <div><dt>facts</dt><dd>May 3 - 17</dd></div>
      <div><dt>Participants</dt><dd>214</dd></div>
    </dl>
    <dl class="figures">
      <div><dt>FIGURES</dt><dd>3.42</dd></div>
      <div><dt>TIME</dt><dd>01:08:15</dd></div>
    </dl>
  </section>
`

export const lists = [rows, entries, figures]

/**
 * Two ways to offer a change: in the profile only the small button is pressed, while `editable`
 * makes the whole line one button, with its caption, value and pencil inside. The photo is an
 * empty `span`, so it has no picture of its own.
 */
const profile = html`
  <section class="card profile">
    <span class="photo"></span>
    <div>
      <h2>profile</h2>
      <button><i class="icon-pencil"></i> Edit Name</button>
    </div>
  </section>
  <section class="card">
    <button class="editable">
      <span><small>editable</small>walk.charity.example/ana-torres</span>
      <i class="icon-pencil"></i>
    </button>
  </section>
`

/**
 * The avatar is a button with only an icon, so its `aria-label` has to carry the person's name.
 * The text is long on purpose of the sample: one that fits in two lines would not show what
 * `two-lines` does.
 */
const post = html`
  <article class="card post">
    <div class="person">
      <button class="avatar" aria-label="Ana Torres"><i class="icon-user"></i></button>
      <div>person<small>with an avatar</small></div>
      <button class="icon-button" aria-label="More"><i class="icon-ellipsis"></i></button>
    </div>
    <div>
      <h2>card post</h2>
      <p class="two-lines">
        two-lines: we meet at nine by the ferry terminal and follow the boardwalk to the lighthouse
        and back. About seven miles, with a stop for coffee.
      </p>
    </div>
    <div class="row">
      <small>2 hours ago</small>
      <div>
        <button class="quiet" aria-pressed="false"><i class="icon-heart"></i>0</button>
        <button class="quiet">Reply</button>
      </div>
    </div>
  </article>
`

/**
 * Resolved against this module's own address, not the page's: from `/demo/looks/content.ts` it
 * leads to `/demo/pictures/walk.svg`. A bare relative path in `src` would depend on where the page
 * is open.
 */
const picture = new URL('../pictures/walk.svg', import.meta.url).href

/**
 * One picture serves as the cover and as the thumbnail, so the two crops can be compared. The
 * empty `alt` tells screen readers to skip it. The last two buttons differ in `aria-pressed` and
 * also in their icon, which the markup has to change itself, from camera to check.
 */
const pictures = html`
  <section class="card">
    <img class="cover" src=${picture} alt="" />
    <p>cover</p>
    <div class="thumbs">
      <div>
        <img src=${picture} alt="" />
        <button aria-label="Delete"><i class="icon-x"></i></button>
      </div>
      <button class="add"><i class="icon-camera"></i>thumbs, add</button>
    </div>
    <div class="pair">
      <button class="add" aria-pressed="false"><span><i class="icon-camera"></i></span>add</button>
      <button class="add" aria-pressed="true"><span><i class="icon-check"></i></span>pressed</button>
    </div>
  </section>
`

export const people = [profile, post, pictures]
