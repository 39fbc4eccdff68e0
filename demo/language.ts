import { editions } from '../src/core/edition/list'

/** Something in English, and in French where the French edition has it. */
export type Words<Content = string> = { en: Content; fr?: Content }

const frenchTwin = (edition: string): string | undefined =>
  (editions as Record<string, { french?: string }>)[edition]?.french

/** The edition of which the given one is the French twin, or itself. */
export function originalOf(edition: string): string {
  return Object.keys(editions).find((original) => frenchTwin(original) === edition) ?? edition
}

const isFrench = (edition: string) => originalOf(edition) !== edition

/** What the edition says, in its language. */
export function inLanguageOf<Content>(edition: unknown, { en, fr }: Words<Content>): Content {
  return isFrench(String(edition)) ? (fr ?? en) : en
}

/** The edition that serves an event for somebody who signed in to another one. */
export function twinFor(edition: string, signedInTo: unknown): string {
  return (isFrench(String(signedInTo)) && frenchTwin(edition)) || edition
}
