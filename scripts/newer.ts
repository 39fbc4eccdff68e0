// What the oldest web views lack, by MDN's list of what browsers can do.

import data from '@mdn/browser-compat-data' with { type: 'json' }
import type { Identifier, SimpleSupportStatement } from '@mdn/browser-compat-data'
import { oldest } from '../native/oldest.ts'

export const { css } = data

/** What scripts find in a browser, by the name of its object. */
export const objects: Record<string, Identifier> = { ...data.api, ...data.javascript.builtins }

/** The build adds the prefixes of styles, such as "-webkit-". */
const isOld = (support: SimpleSupportStatement, version: number) => {
  const { version_added: since, flags, prefix = '-', alternative_name: other } = support
  return (
    since &&
    !flags &&
    prefix[0] === '-' &&
    !other &&
    Number.parseFloat(since.replace('≤', '')) <= version
  )
}

/** What the list doesn't know is no feature, or an old one. */
export const isNewer = (feature?: Identifier) =>
  Object.entries(oldest).some(([browser, version]) => {
    const support = feature?.__compat?.support[browser as keyof typeof oldest]
    return support && ![support].flat().some((one) => isOld(one, version))
  })

/** Each with the object that has it; an object that is newer itself stands alone. */
export const newerParts = () =>
  Object.entries(objects).flatMap(([owner, parts]) =>
    isNewer(parts)
      ? [[owner]]
      : Object.keys(parts)
          .filter((name) => isNewer(parts[name]))
          .map((name) => [owner, name.replace(/_static$/, '')]),
  )
