/** The analytics category for activity and challenges. The odd name stays, because reports compare several years. */
export const activityCategory = 'duv uzadir'
