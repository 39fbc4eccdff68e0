/** Reports on activity and its challenges are filed under this name: it stays, so that years compare. */
export const activityCategory = 'duv uzadir'
