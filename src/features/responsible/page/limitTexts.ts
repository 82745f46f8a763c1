import type { TFunction } from 'i18next';
import { formatZuv } from '#/core/format/amounts';
import { formatJourEtHeure } from '#/core/format/dates';
import { type GamblingLimits, type LimitField, limitOf } from '#/features/responsible/gamblingRecords';
import { enAttenteDe, limitePosee } from '#/features/responsible/gamblingRules';

const KEYS = {
  weeklyDepositLimit: { title: 'refonte.jeuResponsable.depotSemaine', help: null },
  monthlyDepositLimit: { title: 'refonte.jeuResponsable.depotMois', help: null },
  maxBetAmount: { title: 'refonte.jeuResponsable.miseMax', help: 'refonteV2.jeuConfid.miseMaxAide' },
  dailyLossLimit: { title: 'refonte.jeuResponsable.pertesJour', help: 'refonte.jeuResponsable.pertesAide' },
} as const;

function waitingLine(t: TFunction, limits: GamblingLimits | undefined, field: LimitField, isFrozen: boolean) {
  const change = enAttenteDe(limits, field);
  if (!change) return undefined;
  const date = formatJourEtHeure(change.effectiveAt);
  const value = limitOf(change.value);
  if (value === null) {
    return t(isFrozen ? 'refonteV2.jeuConfid.retireeApresSuspension' : 'refonteV2.jeuConfid.retireeLe', { date });
  }
  const key = isFrozen ? 'refonteV2.jeuConfid.passeAApresSuspension' : 'refonte.jeuResponsable.passeA';
  return t(key, { montant: formatZuv(value), date });
}

/** What the row and the sheet of a limit both say. */
export function limitTexts(t: TFunction, limits: GamblingLimits | undefined, field: LimitField, isFrozen: boolean) {
  const { title, help } = KEYS[field];
  return { titre: t(title), aide: help ? t(help) : undefined, attente: waitingLine(t, limits, field, isFrozen) };
}

/** Under a daily loss limit, its row tells where today stands. */
export function lossTexts(t: TFunction, limits: GamblingLimits | undefined) {
  const limit = limitePosee(limits, 'dailyLossLimit');
  if (limit === null) return {};
  const used = formatZuv(Math.max(0, limits?.dailyLossUsed ?? 0));
  return {
    aide: t('refonteV2.jeuConfid.pertesAujourdhui', { montant: used }),
    libelleBarre: t('refonteV2.jeuConfid.pertesBarreA11y', { utilise: used, limite: formatZuv(limit) }),
  };
}
