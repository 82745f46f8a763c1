import type { TFunction } from 'i18next';
import { dateCourte, HEURE, instantDe, JOUR, MINUTE } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';

export function ancienneteDuPronostic(createdAt: string, t: TFunction, langue: string, now = serverNow()): string {
  const instant = instantDe(createdAt);
  if (instant === null) return '';
  const age = now - instant;
  if (age < MINUTE) return t('time.now');
  if (age < HEURE) return t('time.minutesAgo', { count: Math.floor(age / MINUTE) });
  if (age < JOUR) return t('time.hoursAgo', { count: Math.floor(age / HEURE) });
  if (age < 7 * JOUR) return t('time.daysAgo', { count: Math.floor(age / JOUR) });
  return dateCourte(instant, langue, now);
}

export const libelleDesPoints = (result: string, count: number, t: TFunction) =>
  t(result === 'CORRECT' ? 'predictions.pointsEarned' : 'predictions.pointsParticipation', { count });
