// Fails if the pages use functions or styles that the oldest supported web views lack, by MDN's compatibility
// data. New syntax is allowed, because the build translates it.
import { globSync, readFileSync } from 'node:fs'
import { resolve } from 'node:path'
import type { Identifier } from '@mdn/browser-compat-data'
import { API } from 'typescript/sync'
import { css, isNewer, newerParts, objects } from './newer.ts'

type Finding = [file: string, name: string]

/** Features without which pages still work, only a little less smoothly. */
const dispensable = [
  'popover fullscreenElement exitFullscreen isComposing',
  'content-visibility contain-intrinsic-size contain-intrinsic-height align-content cursor resize',
  'field-sizing scrollbar-width overflow-clip-margin lh forced-color-adjust text-wrap',
].flatMap((names) => names.split(' '))

/** The names of all objects and members that the oldest web views lack. */
const newNames = new Set(newerParts().map((names) => names.at(-1)))

/** MDN lists the members of a mixin, such as `ParentNode`, under the objects that include it. */
const mixedInto = ['Window', 'Document', 'Element', 'HTMLElement']

/**
 * Returns MDN's data on a name in the code. `owner` is the type that has it as a member, and `before` the word
 * before its dot, which is the object's name for static functions.
 */
function featureOf(name: string, owner: string | undefined, before: string) {
  if (!owner) return objects[name] ?? objects.Window[name]
  // TypeScript calls the type of `Promise` itself, with its static functions, `PromiseConstructor`.
  const places = [owner.replace(/Constructor$/, ''), ...mixedInto]
  return (
    objects[before]?.[`${name}_static`] ?? places.map((one) => objects[one]?.[name]).find(Boolean)
  )
}

function* newInScripts(): Generator<Finding> {
  const compiler = new API()
  const [{ checker }] = compiler.createSnapshot({ openProjects: ['tsconfig.json'] }).getProjects()
  for (const file of globSync('src/**/*.ts')) {
    if (file.endsWith('.test.ts')) continue
    const code = readFileSync(file, 'utf8')
    if (/\(\?<[=!]/.test(code)) yield [file, 'looking behind in a regular expression']
    // Finds all names, each with the object before it, but no functions called by `?.(`, which needn't exist.
    const all = code.matchAll(/(?<=(\w*)\??\.?)\b[a-z]\w+\b(?!\?\.\()/gi)
    const words = [...all].filter(([word]) => newNames.has(word))
    const places = words.map(({ index }) => index)
    const symbols = words.length ? checker.getSymbolAtPosition(resolve(file), places) : []
    for (const [at, symbol] of symbols.entries()) {
      // TypeScript's own files, such as `lib.dom.d.ts`, declare what belongs to the web view.
      if (!symbol?.declarations[0]?.path.includes('/lib/lib.')) continue
      const [name, before] = words[at]
      if (isNewer(featureOf(name, symbol.getParent()?.name, before))) yield [file, name]
    }
  }
  compiler.close()
}

const { properties, selectors, types, 'at-rules': rules } = css
const { length: lengthUnits } = types
const functions = { ...types, ...types.color, ...types['transform-function'], ...types.image }

function* featuresOf(styles: string): Generator<[text: string, feature?: Identifier]> {
  for (const [text, name] of styles.matchAll(/@([\w-]+)/g)) yield [text, rules[name]]
  for (const [text, name] of styles.matchAll(/::?([\w-]+)/g)) yield [text, selectors[name]]
  for (const [, unit] of styles.matchAll(/\d([a-z]+)\b/g)) yield [unit, lengthUnits[unit]]
  for (const [text, name] of styles.matchAll(/([\w-]+)\(/g)) yield [text, functions[name]]
  for (const [, name, value] of styles.matchAll(/([\w-]+):\s([^;{}]+);/g)) {
    yield [name, properties[name]]
    for (const word of value.split(/\s/)) yield [`${name}: ${word}`, properties[name]?.[word]]
  }
}

/** `@supports` blocks, whose styles apply only where the browser knows them. */
const supported = /@supports[^{]+\{([^{}]*\{[^}]*\})*[^}]*\}/g

function* newInStyles(): Generator<Finding> {
  for (const file of globSync('{assets,src,apps}/**/*.css')) {
    const styles = readFileSync(file, 'utf8')
      .replace(/\/\*.*?\*\//gs, '')
      .replace(supported, '')
    for (const [text, feature] of featuresOf(styles)) if (isNewer(feature)) yield [file, text]
  }
}

const found = [...newInScripts(), ...newInStyles()]
  .filter(([, name]) => !dispensable.includes(name.split(':')[0]))
  .map(([file, name]) => `${file}: ${name}`)
if (found.length) {
  console.error(`Older phones lack these:\n${[...new Set(found)].join('\n')}`)
  process.exit(1)
}
