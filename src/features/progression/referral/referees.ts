import { instantDe } from '#/core/format/dates';
import { formateurDate } from '#/core/format/localeFormatters';
import type { Referee } from './referralApi';

export const aParie = ({ firstBetCompleted, firstWinCompleted }: Referee) =>
  Boolean(firstBetCompleted || firstWinCompleted);

/** Their usernames; those whose account is gone are left out. */
export const sansPremierPari = (referees: readonly Referee[]) =>
  referees.flatMap((referee) => (!aParie(referee) && referee.user?.username ? [referee.user.username] : []));

export const lienAffiche = (link?: string | null) => (link ?? '').replace(/^https?:\/\//, '').replace(/\/$/, '');

export function dateDInscription(iso: string | null | undefined, language: string, now: number): string | null {
  const instant = instantDe(iso);
  if (instant === null) return null;
  const isThisYear = new Date(instant).getFullYear() === new Date(now).getFullYear();
  const parts = { day: 'numeric', month: 'long', year: isThisYear ? undefined : 'numeric' } as const;
  return formateurDate(language === 'en' ? 'en-GB' : 'fr-FR', parts).format(instant);
}
