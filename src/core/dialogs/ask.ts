import type { TextKey } from '../../strings'
import type { Content } from '../drawing'
import { text } from '../texts/text'
import { createOLMbox } from './dialogs'

type Question<Answer> = {
  title: Content
  message: Content
  answers: [label: TextKey, answer: Answer][]
}

/** Asks in a box; answers what was chosen, or nothing when the box was closed without a choice. */
export function ask<Answer>({
  title,
  message,
  answers,
}: Question<Answer>): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    let chosen: Answer | undefined
    createOLMbox({
      className: 'question',
      title,
      message,
      buttons: answers.map(([label, answer]) => ({
        text: text(label),
        onclick() {
          chosen = answer
        },
      })),
      closesAlone: true,
      // The box closes before its button acts.
      gone: () => queueMicrotask(() => resolve(chosen)),
    })
  })
}
