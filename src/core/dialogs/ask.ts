import type { TextKey } from '../../strings'
import type { Content } from '../drawing'
import { text } from '../texts/text'
import { createOLMbox } from './dialogs'

type Question<Answer> = {
  className?: string
  title: Content
  message: Content
  /** The first one is black, unless another is as likely. */
  answers: [label: TextKey, answer: Answer, look?: 'ghost'][]
  /** Runs when the close control is tapped. */
  close?(): void
}

/** Asks in a box; answers what was chosen, or nothing when the box was closed without a choice. */
export function ask<Answer>({
  className = '',
  title,
  message,
  answers,
  close,
}: Question<Answer>): Promise<Answer | undefined> {
  return new Promise((resolve) => {
    let chosen: Answer | undefined
    createOLMbox({
      className: `question ${className}`,
      title,
      message,
      buttons: answers.map(([label, answer, look]) => ({
        text: text(label),
        class: look,
        onclick() {
          chosen = answer
        },
      })),
      close,
      closesAlone: true,
      // The box closes before its button acts.
      gone: () => queueMicrotask(() => resolve(chosen)),
    })
  })
}
