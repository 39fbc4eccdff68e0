/** The US states and the District of Columbia, the only places from which checks can come. */
export const usStates = (
  'AL AK AR AZ CA CO CT DC DE FL GA HI IA ID IL IN KS KY LA MA MD ME MI MN MO MS ' +
  'MT NC NE NH NJ NM NV NY ND OH OK OR PA RI SC SD TN TX UT VT VA WA WI WV WY'
).split(' ')

/** The same with the provinces and territories of Canada. */
export const states = [...usStates, ...'AB BC MB NB NL NS NT NU ON PE QC SK YT'.split(' ')]
