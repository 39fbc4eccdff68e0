import { appCfg } from '../core/config'
import { createOLMbox, isDialogOpen } from '../core/dialogs/dialogs'
import { find, html } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import type { Destination } from '../core/page-names'
import { currentPage } from '../core/pages'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { badgeSummary } from './badge-summary'

type Prompt = {
  /** The ids of missions, any one of which completes this step. */
  missions: number[]
  heading: TextKey
  description: TextKey
  button: TextKey
  page: Destination
  image: string
  /** For screen readers. Odd, but kept: it is English in every language. */
  imageText: string
}

/** The steps of a student's fundraising, in the order in which they are suggested. */
const prompts: Prompt[] = [
  {
    missions: [10],
    heading: 'zevund_personal_page_prompt_heading',
    description: 'zevund_personal_page_prompt_description',
    button: 'zevund_personal_page_prompt_update_page_button',
    page: '#general-pages',
    image: 'UpdatePage.jpg',
    imageText: 'Update Page Image',
  },
  {
    missions: [3],
    heading: 'zevund_self_donation_prompt_heading',
    description: 'zevund_self_donation_prompt_description',
    button: 'zevund_self_donation_prompt_button',
    page: '#base-fundraise',
    image: 'MakeDonation.jpg',
    imageText: 'Make Donation Image',
  },
  {
    missions: [5, 6],
    heading: 'zevund_send_message_prompt_heading',
    description: 'zevund_send_message_prompt_description',
    button: 'zevund_send_message_prompt_button',
    page: '#base-messages',
    image: 'SendMessage.jpg',
    imageText: 'Send Message Image',
  },
  {
    missions: [4],
    heading: 'zevund_get_three_donations_prompt_heading',
    description: 'zevund_get_three_donations_prompt_description',
    button: 'zevund_get_three_donations_prompt_button',
    page: '#base-messages',
    image: '3Donations.jpg',
    imageText: 'Get 3 more donations image',
  },
]

/**
 * Suggests the next step to students, once after each sign-in. Those who haven't chosen their social channels yet
 * are asked for them instead.
 */
export async function offerNextStep(): Promise<void> {
  if (!isEdition('zevund') || !PL.showChallengesPrompt) return
  // Opens the dialog with the channels for students who have never chosen theirs.
  if (!PL.currentSocialChannels) await PL.prepareSocialChannels()
  const { user_configured_social_channels } = PL.currentSocialChannels ?? {}
  if (user_configured_social_channels !== 'true' || isDialogOpen() || currentPage() !== 'home')
    return
  PL.showChallengesPrompt = false
  showNextStep()
}

function showNextStep(): void {
  // The platform calls missions "prizes", and sends them in the part "oot_response".
  const missions = badgeSummary()?.oot_response?.prizes ?? []
  const done = missions.filter(({ status }) => status === 1).map(({ id }) => id)
  const next = prompts.find((prompt) => !prompt.missions.some((id) => done.includes(id)))
  if (next) show(next)
}

function show({ heading, description, button, page, image, imageText }: Prompt): void {
  createOLMbox({
    className: 'challenge-box',
    focus: 'title',
    title: text(heading),
    image: html`<img src="${appCfg.picture_storage}/fy22/assets/badges/zor/${image}" alt=${imageText} />`,
    message: text(description),
    buttons: [
      { text: text(button), onclick: () => PL.changePage(page) },
      { text: text('zevund_challenges_prompt_dismiss_button') },
    ],
  })
  // A screen reader gets the time to read the title before the close button has the focus.
  setTimeout(() => find('.challenge-box.modal .modal__close')?.focus(), 2000)
}
