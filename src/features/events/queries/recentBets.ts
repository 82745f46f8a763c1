import type { TFunction } from 'i18next';
import { HEURE, instantDe, JOUR, MINUTE } from '#/core/format/dates';
import type { PublicBet, PublicBetsPage } from '#/features/events/api/publicBets';
import type { Event } from '#/features/events/event';
import { nommerIssue } from '#/features/events/eventOutcomes';
import { isOwnBettor } from '#/features/events/model/ownBettor';

/** A few at first, more with each further page. */
export const DERNIERS_PARIS_APERCU = 3;
export const DERNIERS_PARIS_PAR_PAGE = 10;

export const limiteDeLaPage = (cursor?: string | null) => (cursor ? DERNIERS_PARIS_PAR_PAGE : DERNIERS_PARIS_APERCU);

export const curseurSuivant = ({ hasMore, nextCursor }: PublicBetsPage) => (hasMore && nextCursor) || undefined;

/** A bet placed while one reads on comes again on the next page. */
export function parisDesPages(pages: readonly PublicBetsPage[] | null | undefined): PublicBet[] {
  const found = new Map<string, PublicBet>();
  for (const bet of (pages ?? []).flatMap(({ items }) => items)) if (!found.has(bet.id)) found.set(bet.id, bet);
  return [...found.values()];
}

export function ilYaRelatif(date: string, now: number, t: TFunction): string {
  const instant = instantDe(date);
  if (instant === null) return '';
  const age = now - instant;
  if (age < MINUTE) return t('time.now');
  if (age < HEURE) return t('time.minutesAgo', { count: Math.floor(age / MINUTE) });
  if (age < JOUR) return t('time.hoursAgo', { count: Math.floor(age / HEURE) });
  return t('time.daysAgo', { count: Math.floor(age / JOUR) });
}

export interface LigneDernierPari {
  id: string;
  anonyme: boolean;
  estMoi: boolean;
  pseudo: string | null;
  avatarUrl: string | null;
  /** As it is called, not its code. */
  issue: string;
  /** In hundredths of a ZUV. */
  montant: number;
  ilYa: string;
}

interface Contexte {
  event?: Event | null;
  moiId?: string | null;
  moiPseudo?: string | null;
  maintenant: number;
  t: TFunction;
}

export function versLigneDernierPari(
  { id, user, issue, amount, createdAt }: PublicBet,
  { event, moiId, moiPseudo, maintenant, t }: Contexte,
): LigneDernierPari {
  return {
    id,
    anonyme: user === null,
    estMoi: isOwnBettor(user, moiId, moiPseudo),
    pseudo: user?.username ?? null,
    avatarUrl: user?.avatarUrl ?? null,
    issue: nommerIssue(event, issue, (side) => event?.[`issue${side}`]?.trim() || `Option ${side}`),
    montant: amount,
    ilYa: ilYaRelatif(createdAt, maintenant, t),
  };
}
