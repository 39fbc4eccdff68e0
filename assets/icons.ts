import { existsSync } from 'node:fs'
import { resolve } from 'node:path'
import type { Plugin } from 'vite'
import { iconNames } from '../src/core/icon-names.ts'

/** Adds a CSS rule with the picture of each icon: an SVG of this folder, or else lucide's. */
export const icons: Plugin = {
  name: 'icons',
  enforce: 'pre',
  transform: {
    filter: { id: /assets\/index\.css$/ },
    handler: (styles) => [styles, ...iconNames.map(style)].join('\n'),
  },
}

const folders = ['.', '../node_modules/lucide-static/icons']

function style(name: string): string {
  const has = (folder: string) => existsSync(resolve(import.meta.dirname, folder, `${name}.svg`))
  const folder = folders.find(has)
  if (!folder) throw new Error(`The icon ${name} has no picture.`)
  return `.icon-${name} { mask-image: url('${folder}/${name}.svg') }`
}
