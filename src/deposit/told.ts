import { check, type Rule } from '../core/parts/forms'
import type { TextKey } from '../strings'

/** Rules that one message stands for. */
export type RuleGroup = {
  rules: Rule[]
  /** Without one the broken rule tells its own. */
  message?: TextKey
  title?: TextKey
  button?: TextKey
}

/** The gravest problem comes first: answers the group that it was told for, or nothing when all is well. */
export function firstProblem<Group extends RuleGroup>(groups: Group[]): Group | undefined {
  const told = groups.find(({ rules }) => rules.some(({ isBroken }) => isBroken))
  check(
    groups.flatMap(({ rules }) => rules),
    told,
  )
  return told
}
