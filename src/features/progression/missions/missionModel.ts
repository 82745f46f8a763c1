import type { TFunction } from 'i18next';
import { formatDuree, instantDe, JOUR } from '#/core/format/dates';
import type { LevelReward } from '#/features/progression/xp/xpApi';
import type { Mission, MissionSet } from './missionsApi';

export type MissionPeriod = 'DAILY' | 'WEEKLY' | 'SEASON';

function fieldOf(period: MissionPeriod) {
  if (period === 'DAILY') return 'daily';
  return period === 'WEEKLY' ? 'weekly' : 'season';
}

export const missionsDe = (set: MissionSet | null | undefined, period: MissionPeriod) =>
  [...(set?.[fieldOf(period)] ?? [])].sort((one, other) => one.sortOrder - other.sortOrder);

export const aRecuperer = (missions: readonly Mission[]) =>
  missions.filter(({ progress }) => progress.completed && !progress.claimed);

export const enCours = (missions: readonly Mission[]) => missions.filter(({ progress }) => !progress.completed);

export const avancee = ({ progress, targetCount }: Mission) =>
  targetCount > 0 ? Math.min(1, Math.max(0, progress.currentCount / targetCount)) : 0;

export const renouvellementDe = (set: MissionSet | null | undefined, period: MissionPeriod) =>
  instantDe(set?.renewals?.[fieldOf(period)]);

export function phraseDeRenouvellement(
  period: MissionPeriod,
  renewal: number | null,
  now: number,
  hasRewardsWaiting: boolean,
  t: TFunction,
): string {
  const left = (renewal ?? now) - now;
  if (left <= 0) return '';
  const duree =
    left >= 2 * JOUR ? t('refonte.missions.dureeJours', { count: Math.floor(left / JOUR) }) : formatDuree(left);
  if (period === 'SEASON') return t('refonte.missions.renouvellement.saison', { duree });
  if (hasRewardsWaiting) return t('refonte.missions.renouvellement.avantDeRecuperer', { duree });
  return t('refonte.missions.renouvellement.nouvelles', { duree });
}

export const prochaineRecompense = (rewards: readonly LevelReward[] | null | undefined, level: number) =>
  rewards?.filter((reward) => reward.level > level).sort((one, other) => one.level - other.level)[0] ?? null;
