import { haptics } from '#/platform/haptics';

/** The phone's answers to the hand. Their failures are the caller's. */
export const haptic = {
  light: () => haptics.impact('light'),
  medium: () => haptics.impact('medium'),
  heavy: () => haptics.impact('heavy'),
  success: () => haptics.notification('success'),
  error: () => haptics.notification('error'),
  warning: () => haptics.notification('warning'),
  selection: () => haptics.selection(),
};

const NIVEAUX = {
  cran: () => haptics.clockTick(),
  leger: haptic.light,
  moyen: haptic.medium,
  erreur: haptic.error,
  succes: haptic.success,
};

/** How strongly the phone answers to what happens: screens name the moment, this table decides. */
export const POLITIQUE_VIBRATIONS = {
  cranReglette: 'cran',
  pariConfirme: 'moyen',
  klashPose: 'moyen',
  klashReleve: 'moyen',
  defiAccepte: 'moyen',
  pariPris: 'moyen',
  avatarRejoint: 'leger',
  cranDefier: 'leger',
  cranTiroir: 'cran',
  refus: 'erreur',
  victoire: 'succes',
  appuiLong: 'leger',
} as const satisfies Record<string, keyof typeof NIVEAUX>;

export type MomentDeVibration = keyof typeof POLITIQUE_VIBRATIONS;

/** Waits and vibrations in turn, in milliseconds. */
export const VIBRATION_APPEL_ENTRANT = [0, 1000, 1000] as const;

/** A phone without a vibrator stays quiet, and so do we. */
export function vibrer(moment: MomentDeVibration) {
  NIVEAUX[POLITIQUE_VIBRATIONS[moment]]().catch(() => {});
}
