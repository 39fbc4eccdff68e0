import { core } from './core'
import { entrance } from './entrance'
import { shell } from './shell'

/** What the login page, the bars and the boxes say: these texts load before all others. */
export const firstTexts = { ...core, ...shell, ...entrance }
