import { check as checkForm, type Rule } from '../core/parts/forms'
import type { TextKey } from '../strings'

/** Rules that share one dialog. Under each field stands the message of its own rule. */
export type RuleGroup = {
  rules: Rule[]
  /** The message of the dialog; by default that of the first broken rule. */
  message?: TextKey
  title?: TextKey
  button?: TextKey
}

/** Checks a form, and shows the message of the first group with a broken rule; returns that group. */
export function firstProblem<Group extends RuleGroup>(groups: Group[]): Group | undefined {
  const broken = groups.find(({ rules }) => rules.some(({ isBroken }) => isBroken))
  checkForm(
    groups.flatMap(({ rules }) => rules),
    broken,
  )
  return broken
}
