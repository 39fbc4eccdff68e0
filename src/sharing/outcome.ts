import { createOLMbox, tellProblem } from '../core/dialogs/dialogs'
import { setLocalStorageObj } from '../core/store'
import { text } from '../core/texts/text'
import { secondsNow } from '../core/time'
import type { TextKey } from '../strings'

export const tellUnsent = (): void => tellProblem('cannot_post_message')

/** Home tells how long ago it was. */
export const rememberPost = (): boolean => setLocalStorageObj('last_post', secondsNow())

type Choice = { text: TextKey; onclick(): unknown }

/** Asks how to go on; each choice closes the box before it acts. */
export function offerSteps(title: TextKey, message: TextKey, choices: Choice[]): void {
  createOLMbox({
    closesAlone: true,
    title: text(title),
    message: text(message),
    buttons: choices.map(({ text: label, onclick }) => ({ text: text(label), onclick })),
  })
}
