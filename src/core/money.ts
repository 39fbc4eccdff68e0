import { appCfg } from './config'

export const dollars = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' })
const frenchDollars = new Intl.NumberFormat('fr-CA', { style: 'currency', currency: 'CAD' })

/** "$25.00", also for whole dollars. */
export function exactMoneyText(amount: number): string {
  return appCfg.db_language === 'fr' ? moneyText(amount) : dollars.format(amount)
}

/** "$1,234.50" and, for whole dollars, "$1,500"; in French "1 234,50 $", always with cents. */
export function moneyText(amount: number): string {
  if (appCfg.db_language === 'fr') return frenchDollars.format(amount)
  return dollars.format(amount).replace('.00', '')
}
