// Tells which features the oldest supported web views lack, by MDN's compatibility data.

import data from '@mdn/browser-compat-data' with { type: 'json' }
import type { Identifier, SimpleSupportStatement } from '@mdn/browser-compat-data'
import { oldest } from '../native/oldest.ts'

export const { css } = data

/** The features that scripts can use, by the name of their object. */
export const objects: Record<string, Identifier> = { ...data.api, ...data.javascript.builtins }

/** Whether a version has a feature. Prefixes such as "-webkit-" count, because the build adds them. */
const hasFeature = (support: SimpleSupportStatement, version: number) => {
  const { version_added: since, flags, prefix, alternative_name: other } = support
  return (
    since &&
    !flags &&
    (prefix === undefined || prefix.startsWith('-')) &&
    !other &&
    Number.parseFloat(since.replace('≤', '')) <= version
  )
}

/** Whether one of the oldest web views lacks a feature. Those that MDN doesn't list count as old. */
export const isNewer = (feature?: Identifier) =>
  Object.entries(oldest).some(([browser, version]) => {
    const support = feature?.__compat?.support[browser as keyof typeof oldest]
    return support && ![support].flat().some((one) => hasFeature(one, version))
  })

/** Lists the missing features as [object, name], or as [object] if the whole object is missing. */
export const newerParts = () =>
  Object.entries(objects).flatMap(([owner, parts]) =>
    isNewer(parts)
      ? [[owner]]
      : Object.keys(parts)
          .filter((name) => isNewer(parts[name]))
          // MDN adds "_static" to the names of static methods.
          .map((name) => [owner, name.replace(/_static$/, '')]),
  )
