import { createOLMbox, displayMsg } from '../core/dialogs'
import { text } from '../core/text'
import type { TextKey } from '../strings'

/** A step of a share that failed: what is the matter, and nothing else closes. */
export function tellFailure(message: TextKey): void {
  displayMsg(text(message), text('error_text'), text('close_text'))
}

export const tellUnsent = (): void => tellFailure('cannot_post_message')

export function tellSuccess(message: TextKey): void {
  displayMsg(text(message), text('success_text'), text('close_text'))
}

export type Choice = { text: TextKey; onclick(): unknown }

/** Asks how to go on; each choice closes the box before it acts. */
export function ask(title: TextKey, message: TextKey, choices: Choice[]): void {
  createOLMbox({
    closesAlone: true,
    title: text(title),
    message: text(message),
    buttons: choices.map(({ text: label, onclick }) => ({ text: text(label), onclick })),
  })
}
