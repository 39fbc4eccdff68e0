import type { Room } from '../core/pl'
import { dailyChallenge, dailyChallengeAddDay, updateDailyChallenge } from './daily-challenge'
import { completeZEVUNDChallenge, heartChallenge, updateZEVUNDChallenge } from './heart-challenge'
import { habitsState } from './state'
import { tickChallenge, turnWeek, weeklyChallenges } from './weekly-challenges'

/** Small challenges for each day or week, which participants tick off themselves. */
export const habits = {
  state: habitsState,
  cards: { dailyChallenge, heartChallenge, weeklyChallenges },
  actions: {
    completeZEVUNDChallenge,
    dailyChallengeAddDay,
    tickChallenge,
    turnWeek,
    updateDailyChallenge,
    updateZEVUNDChallenge,
  },
} satisfies Room
