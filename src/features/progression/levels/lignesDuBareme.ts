import type { TFunction } from 'i18next';
import { formatNombre } from '#/core/format/amounts';
import { lookUp } from '#/core/lookUp';
import { ETAPES_PARRAINAGE } from '#/features/progression/referral/referralRewards';
import type { XpScale } from '#/features/progression/xp/xpApi';
import { multiplicateurDesXp, xpCreditee } from './levelRules';

export interface ScaleRow {
  cle: string;
  libelle: string;
  valeur: string;
}

const SOURCES = {
  BET_PLACED: 'xp.sources.placeBet',
  DAILY_FIRST_BET: 'xp.sources.firstDailyBet',
  BET_WON: 'xp.sources.winBet',
  WIN_STREAK_BONUS: 'xp.sources.winStreak',
  BET_WON_HIGH_ODDS: 'xp.sources.winAgainstTrend',
  PREDICTION_MADE: 'xp.sources.prediction',
  PREDICTION_CORRECT: 'xp.sources.predictionCorrect',
  FEED_PRONOSTIC: 'xp.sources.feedPronostic',
  FEED_SHARE_BET: 'xp.sources.feedShareBet',
  FEED_COMMENT: 'xp.sources.feedComment',
  GROUP_CREATED: 'xp.sources.groupCreated',
  GROUP_INVITE_ACCEPTED: 'xp.sources.groupInviteAccepted',
  TWO_FACTOR_ENABLED: 'xp.sources.enable2FA',
  MISSION_COMPLETED: 'xp.sources.mission',
  ACHIEVEMENT_UNLOCKED: 'xp.sources.achievement',
  DAILY_LOGIN: 'xp.sources.returnBonus',
  LEVEL_UP_BONUS: 'xp.sources.levelUp',
} as const;

const VARYING = { MISSION_COMPLETED: 'xp.bareme.selonMission', ACHIEVEMENT_UNLOCKED: 'xp.bareme.selonSucces' } as const;

const plus = (xp: number) => `+${formatNombre(xp)}`;

function actionRows({ reason, xp, dailyCap, oncePerAccount }: XpScale['actions'][number], t: TFunction): ScaleRow[] {
  const source = lookUp(SOURCES, reason);
  const varying = lookUp(VARYING, reason);
  const valeur = xp == null ? varying && t(varying) : plus(xp);
  if (!source || !valeur) return [];
  let libelle: string = t(source);
  if (dailyCap && dailyCap > 0) libelle = t('xp.bareme.parJour', { libelle, count: dailyCap });
  else if (oncePerAccount) libelle = t('xp.bareme.uneFois', { libelle });
  return [{ cle: reason, libelle, valeur }];
}

function dailyRows({ dailyLogin }: XpScale, t: TFunction): ScaleRow[] {
  const rewards = dailyLogin?.rewardsForYou;
  if (!Array.isArray(rewards) || rewards.length === 0) return [];
  const [min, max] = [Math.min(...rewards), Math.max(...rewards)];
  const range = t('xp.bareme.fourchette', { min: formatNombre(min), max: formatNombre(max) });
  return [{ cle: 'connexion', libelle: t('xp.sources.dailySeries'), valeur: min === max ? plus(min) : range }];
}

/** These amounts alone are served without the multiplier. */
function referralRows(scale: XpScale, t: TFunction): ScaleRow[] {
  const multiplier = multiplicateurDesXp(scale);
  const amounts = ETAPES_PARRAINAGE.flatMap(({ servie }) => {
    const xp = scale.referral?.[servie]?.referrer;
    return typeof xp === 'number' && xp > 0 ? [plus(xpCreditee(xp, multiplier))] : [];
  });
  if (amounts.length === 0) return [];
  return [{ cle: 'parrainage', libelle: t('xp.sources.referralSteps'), valeur: amounts.join(', ') }];
}

export const lignesDuBareme = (scale: XpScale, t: TFunction): ScaleRow[] => [
  ...scale.actions.flatMap((action) => actionRows(action, t)),
  ...dailyRows(scale, t),
  ...referralRows(scale, t),
];
