import type { Card } from '../core/pl'
import { invitation } from './invitation'

/** Leads to the Tellgrove, a garden in which people plant flowers in augmented reality. */
export const garden: Card = {
  editions: ['prynulo'],
  markup: invitation({
    heading: 'home_prynulo_tellgrove_heading',
    description: 'home_prynulo_tellgrove_description',
    controls: [
      {
        label: 'home_prynulo_tellgrove_button_text',
        action: ['changePage', '#tellgrove'],
      },
    ],
  }),
}

/** Leads to the web page on which people light a digital candle in honour or memory of somebody. */
export const luminary: Card = {
  editions: ['nuv'],
  markup: invitation({
    picture: 'digital_luminary_picture',
    heading: 'home_page_digital_luminary_header',
    description: 'home_page_digital_luminary_subheader',
    controls: [
      {
        label: 'home_page_digital_luminary_button',
        link: 'digital_luminary',
      },
    ],
  }),
}
