import { createOLMsg } from '../core/dialogs/dialogs'
import { html } from '../core/drawing'
import { PL } from '../core/pl'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'

type Prompt = {
  title: TextKey
  field: string
  name?: string
  /** The analytics events for the opened dialog and for the sent name. */
  opened: [string, string, string]
  sent: [string, string, string]
  /** Reads the name from the field and sends it, then closes the dialog. */
  save(): Promise<void>
}

function askForName({ title, field, name = '', opened, sent, save }: Prompt): void {
  PL.gaTrackEvent(...opened)
  const submit = () => {
    PL.gaTrackEvent(...sent)
    save()
  }
  // Odd, but kept: names have the `maxlength` of page links, 2083, the longest address that Internet Explorer took.
  // It only keeps out long pasted texts.
  createOLMsg({
    title: text(title),
    content: html`<form>
      <div class="field">
        <input
          id=${field}
          aria-label=${plain(title)}
          maxlength="2083"
          autocomplete="off"
          autocorrect="off"
          autocapitalize="off"
          spellcheck="false"
          .value=${name}
        />
      </div>
    </form>`,
    positionTop: true,
    buttons: [{ text: text('save_changes'), act: submit }],
  })
}

export function editTeamName(): void {
  askForName({
    title: 'team_name_prompt',
    field: 'mobile_team_name_edit',
    name: PL.teamInfo?.team_name,
    opened: ['team page', 'link', 'edit team name'],
    sent: ['mobile manage team', 'team name', 'submit'],
    save: () => PL.updateTeamName(),
  })
}

export function editCompanyName(): void {
  askForName({
    title: 'company_name_prompt',
    field: 'mobile_company_name_edit',
    name: PL.companyInfo?.company_name,
    opened: ['company page', 'link', 'edit company name'],
    sent: ['mobile manage company', 'company name', 'submit'],
    save: () => PL.updateCompanyName(),
  })
}
