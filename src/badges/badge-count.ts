import { appCfg } from '../core/config'
import { isSingular } from '../core/texts/numbers'
import { plain } from '../core/texts/text'

/** The numbers by the edition's language. In a Spanish edition all other texts come from the platform. */
const words: Record<string, string> = {
  en: 'zero one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen',
  fr: 'zéro un deux trois quatre cinq six sept huit neuf dix onze douze treize quatorze quinze seize dix-sept dix-huit dix-neuf',
  es: 'cero uno dos tres cuatro cinco seis siete ocho nueve diez once doce trece catorce quince dieciséis diecisiete dieciocho diecinueve',
}

/** "You've earned three badges!" From twenty on the number is written in digits. */
export function badgeCount(count: number): string {
  const word = (words[appCfg.db_language] ?? words.en).split(' ')[count]
  // The second text is the ending of the plural, "s!"; "one badge" goes without.
  const ending = isSingular(count) ? '' : plain('badges_number_text_second')
  return plain('badges_number_text_first', { '<x>': word ?? count }) + ending
}
