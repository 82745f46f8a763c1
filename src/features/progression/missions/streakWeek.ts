import type { TFunction } from 'i18next';
import { formatNombre } from '#/core/format/amounts';
import { memeJour } from '#/core/format/dates';
import { multiplicateurDesXp, xpCreditee } from '#/features/progression/levels/levelRules';
import type { DailyRewardStatus } from './missionsApi';

export interface JourDeSerie {
  position: number;
  /** Its local midnight. */
  jourMs: number;
  etat: 'fait' | 'aujourdhui' | 'avenir';
  /** As it is credited. */
  gain: number | null;
  /** The gain is the least that the day gives. */
  minimum: boolean;
  coffre: boolean;
}

const DAYS = 7;
const CHEST = DAYS - 1;

export function jourLocal(time: number): string {
  const day = new Date(time);
  return `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`;
}

export const joursDeSuite = ({ streakBroken, currentStreak }: DailyRewardStatus) =>
  streakBroken ? 0 : Math.max(0, currentStreak);

export function semaineDeSerie(status: DailyRewardStatus, now: number): JourDeSerie[] {
  const rewards = Array.isArray(status.rewards) ? status.rewards : [];
  const multiplier = multiplicateurDesXp(status);
  const streak = joursDeSuite(status);
  const isTaken = status.canClaim === false && streak > 0;
  const today = (isTaken ? streak - 1 : streak) % DAYS;
  const bonus = typeof status.weekBonus === 'number' && status.weekBonus > 0 ? status.weekBonus : 0;
  const date = new Date(now);

  const stateOf = (position: number) => {
    if (position > today) return 'avenir';
    return position < today || isTaken ? 'fait' : 'aujourdhui';
  };
  return Array.from({ length: DAYS }, (_, position) => {
    const coffre = position === CHEST;
    const reward = rewards[position] ?? Number.NaN;
    return {
      position,
      jourMs: new Date(date.getFullYear(), date.getMonth(), date.getDate() + position - today).getTime(),
      etat: stateOf(position),
      gain: Number.isFinite(reward) ? xpCreditee(coffre ? reward + bonus : reward, multiplier) : null,
      minimum: coffre && bonus === 0,
      coffre,
    };
  });
}

export const positionDAujourdhui = (week: readonly JourDeSerie[], now: number) =>
  week.find(({ jourMs }) => memeJour(jourMs, now))?.position ?? 0;

export const prochainJour = (week: readonly JourDeSerie[]) => week.find(({ etat }) => etat !== 'fait');

export function prochainGain(week: readonly JourDeSerie[]) {
  const next = prochainJour(week);
  if (!next) return { gain: week[0]?.gain ?? null, demain: true, minimum: false };
  return { gain: next.gain, demain: next.etat === 'avenir', minimum: next.minimum };
}

function xpPhrase(day: JourDeSerie | undefined, t: TFunction) {
  if (day?.gain == null) return null;
  return t(day.minimum ? 'refonte.missions.auMoinsPlusXp' : 'refonte.missions.plusXp', { n: formatNombre(day.gain) });
}

const SENTENCES = {
  today: {
    day: 'refonteV2.progression.aujourdhuiXp',
    chest: 'refonteV2.progression.coffreAujourdhui',
    bareChest: 'refonteV2.progression.coffreAujourdhuiSansXp',
  },
  tomorrow: {
    day: 'refonteV2.progression.demainXp',
    chest: 'refonteV2.progression.coffreDemain',
    bareChest: 'refonteV2.progression.coffreDemainSansXp',
  },
} as const;

function chestSentence(count: number, xp: string | null, t: TFunction) {
  if (count <= 0) return null;
  if (!xp) return t('refonteV2.progression.coffreDansSansXp', { count });
  return t('refonteV2.progression.coffreDans', { count, xp });
}

export function phraseDeSerie(week: readonly JourDeSerie[], today: number, t: TFunction): string {
  const next = prochainJour(week);
  if (!next) return '';
  const keys = SENTENCES[next.etat === 'avenir' ? 'tomorrow' : 'today'];
  const xp = xpPhrase(next, t);
  if (next.coffre) return xp ? t(keys.chest, { xp }) : t(keys.bareChest);
  return [xp && t(keys.day, { xp }), chestSentence(CHEST - today, xpPhrase(week[CHEST], t), t)]
    .filter(Boolean)
    .join(' ');
}
