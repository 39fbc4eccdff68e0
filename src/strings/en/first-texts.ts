import { core } from './core'
import { entrance } from './entrance'
import { shell } from './shell'

/** The texts of the login page, the bars and the dialogs, which load before all others. */
export const firstTexts = { ...core, ...shell, ...entrance }
