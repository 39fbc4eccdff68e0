import { appCfg } from '../core/config'
import { createOLMbox, displayMsg, tellProblem } from '../core/dialogs/dialogs'
import { stored } from '../core/store'
import { text } from '../core/texts/text'
import { secondsNow } from '../core/time'
import type { TextKey } from '../strings'

export const tellCanceled = (): void =>
  displayMsg(text('facebook_message_canceled'), text('canceled_text'), text('close_text'))

export const tellUnsent = (): void => tellProblem('cannot_post_message')

const lastShare = stored<number>('last_post', 'person')

/**
 * Says that the message was posted. On Android this asks instead, because the share sheet only tells there that people
 * have opened another app.
 */
export function tellShared(success: TextKey, button: TextKey): void {
  const isKnown = appCfg.mobileOS !== 'android'
  displayMsg(
    text(isKnown ? success : 'perhaps_posted'),
    text(isKnown ? 'success_text' : 'notice'),
    text(button),
  )
}

/** Stores the time of the last post, on which the greeting of home depends. */
export const rememberPostForHomeGreeting = () => lastShare.keep(secondsNow())

type Choice = { text: TextKey; onclick(): unknown }

/** Opens a dialog with a button for each choice. */
export function openChoices(title: TextKey, message: TextKey, choices: Choice[]): void {
  createOLMbox({
    title: text(title),
    message: text(message),
    buttons: choices.map(({ text: label, onclick }) => ({ text: text(label), onclick })),
  })
}
