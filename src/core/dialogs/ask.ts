import type { TextKey } from '../../strings'
import { text } from '../texts/text'
import type { DialogOptions } from './dialog-box'
import { closeBox, createOLMbox } from './dialogs'

type Question<Answer> = Pick<
  DialogOptions,
  'className' | 'title' | 'message' | 'close' | 'onlyTells'
> & {
  /** The first one is black, unless another is as likely. */
  answers: [label: TextKey, answer: Answer, look?: 'ghost'][]
}

/** Asks in a box; answers what was chosen, or nothing when the box was closed without a choice. */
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
        act(box) {
          chosen = answer
          closeBox(box)
        },
      })),
      gone: () => resolve(chosen),
    })
  })
