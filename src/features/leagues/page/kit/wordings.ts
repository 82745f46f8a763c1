import type { TFunction } from 'i18next';
import type { TimeLeft } from '#/features/leagues/figures';
import { initialesDeLigue } from '#/features/leagues/leagueRules';

export const initiales = (nom: string) => (nom.trim() ? initialesDeLigue(nom) : '');

const DURATIONS = {
  minutes: { written: 'refonteV2.ligue.dureeMinutes', spoken: 'refonteV2.ligue.dureeMinutesA11y' },
  heures: { written: 'refonteV2.ligue.dureeHeures', spoken: 'refonteV2.ligue.dureeHeuresA11y' },
  jours: { written: 'refonteV2.ligue.dureeJours', spoken: 'refonteV2.ligue.dureeJoursA11y' },
} as const;

export const libelleDuree = ({ unite, n }: TimeLeft, t: TFunction) => t(DURATIONS[unite].written, { count: n });

export const libelleDureeA11y = ({ unite, n }: TimeLeft, t: TFunction) => t(DURATIONS[unite].spoken, { count: n });

/** The parts that there are, one after the other. */
export const joinParts = (separator: string, ...parts: (string | false | null | undefined)[]) =>
  parts.filter(Boolean).join(separator);

/** Goes to the next line as a whole. */
export const inOnePiece = (text: string) => text.replaceAll(' ', '\u00A0');
