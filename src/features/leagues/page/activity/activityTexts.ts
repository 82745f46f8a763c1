import type { TFunction } from 'i18next';
import { formatIlYa } from '#/core/format/ages';
import { formatNombre, formatZuv } from '#/core/format/amounts';
import type { GroupActivityItem } from '#/features/leagues/activity';
import { dureeRestante, type lireEvenementActivite, montantsLigue } from '#/features/leagues/figures';
import { inOnePiece, joinParts, libelleDuree } from '#/features/leagues/page/kit/wordings';
import type { LigneDeRegistre } from '#/ui/controls/Registre';

export type ActivityEvent = ReturnType<typeof lireEvenementActivite>;

export function activityMeta({ ouvert, closesAt }: ActivityEvent, now: number, t: TFunction) {
  const left = ouvert ? dureeRestante(closesAt, now) : null;
  const time = left && t('refonteV2.ligue.dansDuree', { duree: libelleDuree(left, t) });
  return joinParts(' · ', time, t(ouvert ? 'groups.activityStatusOpen' : 'groups.activityStatusClosed'));
}

export function activityFigures(stats: ActivityEvent['stats'], t: TFunction) {
  const lines: LigneDeRegistre[] = [];
  const { total } = montantsLigue({ groupStats: stats });
  if (total > 0) lines.push({ libelle: t('refonteV2.ligue.totalMiseLigue'), valeur: formatZuv(total) });
  const count = stats?.uniqueBettors ?? stats?.totalBets;
  if (count != null) lines.push({ libelle: t('groups.activityBettorsLabel', { count }), valeur: formatNombre(count) });
  const [a, b] = [stats?.countA ?? stats?.issueACount, stats?.countB ?? stats?.issueBCount];
  if (a != null && b != null) {
    lines.push({ libelle: t('groups.activityPerSide'), valeur: `${formatNombre(a)} / ${formatNombre(b)}` });
  }
  return lines;
}

function groupedWords({ count = 0, totalAmount = 0, users }: GroupActivityItem, t: TFunction) {
  const [first] = users ?? [];
  return {
    name: t('refonteV2.ligue.transactionsGroupees', { count }),
    detail: totalAmount > 0 ? `· ${t('refonteV2.ligue.auTotal', { montant: formatZuv(totalAmount) })}` : '',
    face: { id: first?.username, pseudo: first?.username, photoUrl: first?.avatarUrl },
  };
}

function betWords({ userId, username, avatarUrl, amount = 0, issueLabel }: GroupActivityItem, t: TFunction) {
  const side = issueLabel && t('refonteV2.ligue.surIssue', { issue: issueLabel });
  return {
    name: username || t('refonteV2.ligue.unMembre'),
    detail: joinParts(' ', t('refonteV2.ligue.aParie'), amount > 0 && inOnePiece(formatZuv(amount)), side),
    face: { id: userId, pseudo: username, photoUrl: avatarUrl },
  };
}

export function movementTexts(movement: GroupActivityItem, now: number, t: TFunction) {
  const words = (movement.type === 'AGGREGATED_BETS' ? groupedWords : betWords)(movement, t);
  const about = joinParts(' · ', movement.eventTitle, formatIlYa(movement.createdAt, now));
  return { ...words, about, spoken: joinParts(', ', joinParts(' ', words.name, words.detail), about) };
}
