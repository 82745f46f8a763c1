import type { TFunction } from 'i18next';
import { instantDe } from '#/core/format/dates';
import { formatTaux } from '#/features/betting/placement/betFigures';
import type { ResultatDuPari } from '#/features/betting/placement/placementResult';
import { attenteEstimeeSecondes, dureeDAttente, type ServedWaits } from '#/features/betting/placement/waiting';
import type { BetEstimate } from '#/features/betting/quote/estimate';
import type { Bet } from '#/features/betting/rules/bet';
import { estimationLocale } from '#/features/betting/rules/stakes';

/** What a stake wins at least, at the rate of its estimate. */
export function auMoinsDe({ net, commission, tauxBp }: BetEstimate, language: string) {
  if (net === null || tauxBp === null) return null;
  return { gainNet: net, commission, taux: formatTaux(tauxBp / 100, language) };
}

export function auMoinsPartPrise(resultat: ResultatDuPari, { net, tauxBp }: BetEstimate): number | null {
  if (resultat.type !== 'partiel' || net === null || tauxBp === null) return null;
  return estimationLocale(resultat.pris, tauxBp / 10_000).net;
}

interface Horloge {
  finDesParis: string | null | undefined;
  maintenant: number;
}

/** Null also for a wait that would outlast the betting: no opponent comes after that. */
export function attenteEnMots(
  odds: ServedWaits | null | undefined,
  code: string | null | undefined,
  { finDesParis, maintenant }: Horloge,
  t: TFunction,
) {
  const secondes = attenteEstimeeSecondes(odds, code);
  const fin = instantDe(finDesParis) ?? Number.POSITIVE_INFINITY;
  if (secondes === null || maintenant + secondes * 1000 > fin) return null;
  const { cle, n } = dureeDAttente(secondes);
  return t(`refonte.pari.attente.${cle}`, { count: n });
}

/** The record of the very bet that the result is about: after a change of bet the previous one is shown for a while. */
export const recordDe = (resultat: ResultatDuPari | null, bet: Bet | undefined) =>
  resultat && 'betId' in resultat && bet?.id === resultat.betId ? bet : null;
