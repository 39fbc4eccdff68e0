import { find } from '../core/drawing'

/** Moves the focus behind a long list, so that keyboards and screen readers needn't pass all its rows. */
export const skipList = (list: string): void => find(`#${list} + [tabindex]`)?.focus()
