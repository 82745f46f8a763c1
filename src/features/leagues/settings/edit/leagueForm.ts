import {
  normalizeWallpaperPattern,
  type WallpaperPattern,
  wallpaperPourLeServeur,
} from '#/features/chat/messages/wallpaperPattern';
import { champsCategoriesAEnvoyer } from '#/features/events/leagueCategories';
import type { Group } from '#/features/leagues/group';
import type { GroupChanges } from '#/features/leagues/leaguesApi';
import { droitsLus, droitsModifies, type GroupRights, peutChangerLesDroits } from '#/features/leagues/rights';
import { type BettingRules, bettingRulesOf } from '#/features/leagues/settings/rules/bettingRules';

export interface LeagueForm extends BettingRules, GroupRights {
  name: string;
  description: string;
  maxMembers: number | undefined;
  /** Empty for none. */
  emoji: string;
  wallpaper: WallpaperPattern;
}

/** What the member hasn't touched follows the league: a save doesn't undo what another admin changed meanwhile. */
export const formOf = (league: Group, edits: Partial<LeagueForm> = {}): LeagueForm => ({
  name: league.name,
  description: league.description ?? '',
  maxMembers: league.maxMembers,
  emoji: league.emoji ?? '',
  wallpaper: normalizeWallpaperPattern(league.chatWallpaper),
  ...bettingRulesOf(league),
  ...droitsLus(league),
  ...edits,
  ...(!peutChangerLesDroits(league.myRole) && droitsLus(league)),
});

export function updateBody(league: Group, form: LeagueForm): GroupChanges {
  const { emoji, minBetAmount, maxBetAmount, betVisibility } = form;
  return {
    name: form.name.trim(),
    description: form.description.trim(),
    maxMembers: form.maxMembers,
    ...((emoji || league.emoji) && { emoji: emoji || null }),
    chatWallpaper: wallpaperPourLeServeur(form.wallpaper),
    ...(minBetAmount !== (league.minBetAmount ?? null) && { minBetAmount }),
    ...(maxBetAmount !== (league.maxBetAmount ?? null) && { maxBetAmount }),
    ...champsCategoriesAEnvoyer(league, form.thematics),
    requireApproval: form.requireApproval,
    ...(betVisibility && { betVisibility }),
    ...droitsModifies(droitsLus(league), droitsLus(form)),
  };
}

export const hasChanges = (league: Group, form: LeagueForm) =>
  JSON.stringify(updateBody(league, form)) !== JSON.stringify(updateBody(league, formOf(league)));

/** The league's events, activity and leaderboard were served under the rules that this changes. */
export const changesWhatIsServed = (league: Group, body: GroupChanges) =>
  'allowedThematics' in body ||
  'leaderboardVisibility' in body ||
  body.betVisibility !== bettingRulesOf(league).betVisibility;
