/*
 * Small builders that turn a colour, or a colour set, into border and shadow styles, plus the
 * choice of a deadline's ink. Each call returns a new object and keeps no state.
 */
import type { ViewStyle } from 'react-native';
import type { RefonteColors } from './colorSets';

export const contour = (color: string, width = 1) => ({ borderWidth: width, borderColor: color });

/**
 * The satisfies check keeps the three keys exact, so filet accepts these sides and no other
 * string.
 */
const SIDES = {
  haut: (color: string) => ({ borderTopWidth: 1, borderTopColor: color }),
  bas: (color: string) => ({ borderBottomWidth: 1, borderBottomColor: color }),
  gauche: (color: string) => ({ borderLeftWidth: 1, borderLeftColor: color }),
} satisfies Record<string, (color: string) => ViewStyle>;

export const filet = (color: string, side: keyof typeof SIDES = 'bas'): ViewStyle => SIDES[side](color);

export const pointilles = (color: string) => ({ borderWidth: 1.5, borderColor: color, borderStyle: 'dotted' as const });

/**
 * The shadow fields serve iOS and elevation serves Android; darkness changes the opacity but not
 * the elevation.
 */
export const ombreFlottante = ({ ombre, sombre }: RefonteColors) => ({
  shadowColor: ombre,
  shadowOffset: { width: 0, height: 8 },
  shadowOpacity: sombre ? 0.5 : 0.1,
  shadowRadius: 24,
  elevation: 8,
});

/** The ink of a deadline: its own while time is short, else the one its surface gives. */
export function encreEcheance(set: RefonteColors, urgent: boolean, fallback: string, onPhoto = false) {
  // Without urgency onPhoto has no effect, so the fallback must already suit the surface.
  if (!urgent) return fallback;
  return onPhoto ? set.urgenceSurImage : set.urgence;
}
