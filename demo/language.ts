import { editions } from '../src/core/edition/list'

/** A text or other content in English, and in French if the French edition has it. */
export type Words<Content = string> = { en: Content; fr?: Content }

const frenchTwin = (edition: string): string | undefined =>
  (editions as Record<string, { french?: string }>)[edition]?.french

/** Returns the English edition that belongs to a French one, or else the given edition. */
export function originalOf(edition: string): string {
  return Object.keys(editions).find((original) => frenchTwin(original) === edition) ?? edition
}

const isFrench = (edition: string) => originalOf(edition) !== edition

/** Returns a content in the language of the edition, which a request's address names. */
export function inLanguageOf<Content>(edition: unknown, { en, fr }: Words<Content>): Content {
  return isFrench(String(edition)) ? (fr ?? en) : en
}

/** Returns the edition that an event opens: its French one for people who signed in to a French edition. */
export function twinFor(edition: string, signedInTo: unknown): string {
  return (isFrench(String(signedInTo)) && frenchTwin(edition)) || edition
}
