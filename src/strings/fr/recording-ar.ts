/*
 * Gives the French introduction to the augmented reality experiences unlocked while walking.
 */
import type { recordingAr as english } from '../en/recording-ar'

/**
 * The same four keys stand in recording.ts, where the header is worded differently, so the tables
 * are not interchangeable. The note quotes the location permission by its setting name.
 */
export const recordingAr: Record<keyof typeof english, string> = {
  motion_tracking_control_ar_header: 'Prêt à vous amuser ?',
  motion_tracking_control_ar_subheading_1:
    'En marchant, vous déverrouillerez des expériences virtuelles en cours de route.',
  motion_tracking_control_ar_subheading_2:
    'Touchez une expérience déverrouillée pour la revivre aussi souvent que vous le souhaitez.',
  motion_tracking_control_ar_note:
    "Remarque : l'autorisation de localisation doit être réglée sur Toujours autoriser.",
}
