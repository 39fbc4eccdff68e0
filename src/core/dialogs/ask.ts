import type { TextKey } from '../../strings'
import { text } from '../texts/text'
import type { DialogOptions } from './dialog-box'
import { closeDialog, createOLMbox } from './dialogs'

type Question<Answer> = Pick<
  DialogOptions,
  'className' | 'title' | 'message' | 'close' | 'onlyTells'
> & {
  /** The button of the first answer is black, unless it has the look "ghost". */
  answers: [label: TextKey, answer: Answer, look?: 'ghost'][]
}

/**
 * Asks a question in a dialog, and returns the chosen answer; undefined if the dialog was closed without a
 * choice.
 */
export const ask = <Answer>({
  className = '',
  answers,
  ...question
}: Question<Answer>): Promise<Answer | undefined> =>
  new Promise((resolve) => {
    let chosen: Answer | undefined
    createOLMbox({
      ...question,
      className: `question ${className}`,
      buttons: answers.map(([label, answer, look]) => ({
        text: text(label),
        class: look,
        act(dialog) {
          chosen = answer
          closeDialog(dialog)
        },
      })),
      gone: () => resolve(chosen),
    })
  })
