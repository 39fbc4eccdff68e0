import { find } from '../core/drawing'

/** Whoever goes by key or ear need not pass a whole school to reach what follows it. */
export const skipList = (list: string): void => find(`#${list} + [tabindex]`)?.focus()
