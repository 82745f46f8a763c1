import { serverNow } from '#/core/serverClock';
import { i18n } from '#/i18n/i18n';
import { HEURE, heuresEtMinutes, INSECABLE, instantDe, JOUR, MINUTE } from './dates';

export interface Echeance {
  court: string;
  /** The whole sentence, for screen readers. */
  lecteur: string;
  /** When to work the label out again; 0 for never. */
  rafraichirDansMs: number;
  passee: boolean;
  /** Bets close within a day. */
  urgente: boolean;
}

/** "ferme" for bets that close, "expire" for an offer that runs out. */
export type GenreEcheance = 'ferme' | 'expire';

const unite = (name: 'minutes' | 'heures' | 'jours' | 'mois', count: number) =>
  i18n.t(`refonte.echeance.${name}`, { count });

/** What is left, as figures with short units and in words. */
function restant(left: number): [court: string, duree: string] {
  const minutes = Math.max(1, Math.ceil(left / MINUTE));
  if (minutes < 60) return [`${minutes}${INSECABLE}min`, unite('minutes', minutes)];

  const days = Math.floor(left / JOUR);
  const hours = Math.floor((left % JOUR) / HEURE);
  if (days === 0) {
    // Just under an hour is rounded up to one.
    const [shownHours, shownMinutes] = hours === 0 ? [1, 0] : [hours, Math.floor((left % HEURE) / MINUTE)];
    return [
      heuresEtMinutes(shownHours, shownMinutes),
      `${unite('heures', shownHours)} ${unite('minutes', shownMinutes)}`,
    ];
  }

  const shortDays = [days, i18n.t('refonte.echeance.joursCourt')].join(INSECABLE);
  if (days < 2 && hours > 0) {
    return [[shortDays, hours, 'h'].join(INSECABLE), `${unite('jours', days)} ${unite('heures', hours)}`];
  }
  if (days < 60) return [shortDays, unite('jours', days)];
  const months = Math.floor(days / 30);
  return [[months, i18n.t('refonte.echeance.moisCourt')].join(INSECABLE), unite('mois', months)];
}

export function echeanceBrute(
  iso: string | null | undefined,
  now: number,
  genre: GenreEcheance = 'ferme',
): Omit<Echeance, 'urgente'> | null {
  const deadline = instantDe(iso);
  if (deadline === null) return null;
  const left = deadline - now;
  if (left <= 0) {
    const over = i18n.t('refonte.echeance.terminee');
    return { court: over, lecteur: over, rafraichirDansMs: 0, passee: true };
  }
  const [court, duree] = restant(left);
  return {
    court,
    lecteur: i18n.t(genre === 'ferme' ? 'refonte.echeance.fermeDans' : 'refonte.echeance.expireDans', { duree }),
    rafraichirDansMs: left <= 59 * MINUTE ? 1000 : MINUTE,
    passee: false,
  };
}

export function formatEcheance(
  iso: string | null | undefined,
  now: number,
  genre: GenreEcheance = 'ferme',
): Echeance | null {
  const deadline = instantDe(iso);
  const label = echeanceBrute(iso, now, genre);
  if (deadline === null || !label) return null;
  return { ...label, urgente: genre === 'ferme' && !label.passee && deadline - now < JOUR };
}

export function formatCountdown(iso: string): string {
  const deadline = instantDe(iso);
  if (deadline === null) return '';
  const left = deadline - serverNow();
  if (left < 0) return i18n.t('formatters.finished');
  if (left < HEURE) return i18n.t('formatters.inMinutes', { count: Math.floor(left / MINUTE) });
  if (left < JOUR) return i18n.t('formatters.inHours', { count: Math.floor(left / HEURE) });
  const days = Math.floor(left / JOUR);
  return days === 1 ? i18n.t('formatters.tomorrow') : i18n.t('formatters.inDays', { count: days });
}
