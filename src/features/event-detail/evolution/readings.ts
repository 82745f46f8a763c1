import type { TFunction } from 'i18next';
import { formatNombre, formatPct, formatZuv } from '#/core/format/amounts';
import { formatHeure, formatJour, formatJourCourt, instantDe, jourCalendaire } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';
import type { Serie } from '#/features/event-detail/graph/geometry';
import type { LectureDuPoint } from '#/features/event-detail/graph/Lecture';
import type { JoueurDuRepere, Repere } from '#/features/event-detail/graph/Reperes';
import type { PointDuMarche } from '#/features/events/market/overTime';
import type { Periode } from './periods';

export interface IssueDuMarche {
  code: string;
  libelle: string;
}

/** A bet of the member, as the curve shows it. */
export interface PariSurLaCourbe {
  id: string;
  issue: string;
  /** In hundredths of a ZUV. */
  amount: number;
  createdAt?: string;
}

const REPERES_AU_PLUS = 3;

export const seriesDuMarche = (points: readonly PointDuMarche[], issues: readonly IssueDuMarche[]): Serie[] =>
  issues.map(({ code, libelle }) => ({ code, libelle, parts: points.map(({ parts }) => parts[code] ?? 0) }));

/** How a moment is called in a window; `estDernier` for the last one of it. */
export function libelleDInstant(
  instant: number | undefined,
  { periode, estDernier, t }: { periode: Periode; estDernier: boolean; t: TFunction },
  now = serverNow(),
): string {
  if (instant === undefined) return '';
  const iso = new Date(instant).toISOString();
  const isToday = jourCalendaire(iso, now) === 'aujourdhui';
  if (periode === '24H') {
    const heure = formatHeure(instant);
    return isToday ? heure : t('refonte.detail.hierHeure', { heure });
  }
  if (estDernier && isToday) return t('refonte.detail.aujourdhui');
  const isThisYear = new Date(instant).getFullYear() === new Date(now).getFullYear();
  return isThisYear ? formatJourCourt(iso) : formatJour(iso);
}

/** What the market was at a point, and how the followed share had just moved. */
export function lectureDuPoint(
  points: readonly PointDuMarche[],
  suivie: Serie,
  index: number,
  t: TFunction,
): Omit<LectureDuPoint, 'date'> {
  const point = points[index];
  // A point that only carries the last one on to the present tells how that one had moved.
  const moved = point?.prolonge && index > 0 ? index - 1 : index;
  const change = moved > 0 ? (suivie.parts[moved] ?? 0) - (suivie.parts[moved - 1] ?? 0) : 0;
  const count = point?.paris ?? 0;
  const name = change > 0 ? 'hausse' : 'baisse';
  return {
    ecart: change === 0 ? null : t(`refonteV2.detail.lecture.${name}`, { count: Math.abs(change) }),
    hausse: change > 0,
    total: formatZuv(point?.total ?? 0, { unite: false }),
    suite: t('refonteV2.detail.lecture.suite', { count, n: formatNombre(count) }),
  };
}

/** The newest bets that lie in the window, one a point. */
export function reperesDesParis(
  bets: readonly PariSurLaCourbe[],
  instants: readonly number[],
  issues: readonly IssueDuMarche[],
  joueur: JoueurDuRepere | null,
  t: TFunction,
): Repere[] {
  const [start] = instants;
  if (!joueur || start === undefined) return [];
  const placed = bets
    .flatMap((bet) => {
      const at = instantDe(bet.createdAt);
      return at !== null && at >= start ? [{ bet, at }] : [];
    })
    .sort((one, other) => other.at - one.at);

  const reperes: Repere[] = [];
  for (const { bet, at } of placed) {
    if (reperes.length === REPERES_AU_PLUS) break;
    const index = instants.findLastIndex((instant) => instant <= at);
    const issue = issues.find(({ code }) => code === bet.issue);
    if (!issue || reperes.some((repere) => repere.index === index)) continue;
    const texte = t('refonteV2.detail.repereToi', { montant: formatZuv(bet.amount), issue: issue.libelle });
    reperes.push({ cle: bet.id, index, code: issue.code, joueur, texte });
  }
  return reperes;
}

export function descriptionDuMarche(series: readonly Serie[], t: TFunction): string {
  const roads = series.map(
    ({ libelle, parts }) => `${libelle} ${formatPct(parts[0] ?? 0)} → ${formatPct(parts.at(-1) ?? 0)}`,
  );
  return t('refonte.pari.optionA11y', { libelle: t('refonte.detail.evolutionSous'), valeur: roads.join(', ') });
}
