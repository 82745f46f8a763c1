import type { TFunction } from 'i18next';
import { formatNombre } from '#/core/format/amounts';
import { CATEGORIES_THEMATIQUES_REPLI, libelleThematique } from '#/features/events/thematicCategories';
import { i18n } from '#/i18n/i18n';
import type { DiscoverContext } from './discoverProfile';

interface Options {
  /** The member whose page shows the suggestion. */
  ciblePseudo?: string;
  langue?: string;
}

const NAMING = {
  suggested: ['discover.suggested.singleMutual', 'discover.suggested.multipleMutuals'],
  recentNetwork: ['discover.recentNetwork.singleFollower', 'discover.recentNetwork.multipleFollowers'],
} as const;

/** Names the first of some members, and counts the others. */
function namingOne(type: keyof typeof NAMING, sample: string[] | undefined, total: number, t: TFunction) {
  const [alone, withOthers] = NAMING[type];
  const username = sample?.[0];
  if (!username) return '';
  return total > 1 ? t(withOthers, { username, count: total - 1 }) : t(alone, { username });
}

function likeness(
  { sharedFollowersCount: count, sharedThematics }: Extract<DiscoverContext, { type: 'similar' }>,
  t: TFunction,
  { ciblePseudo, langue = i18n.language }: Options,
) {
  if (count > 0) {
    return ciblePseudo
      ? t('discover.similar.followedByFollowersOf', { count, username: ciblePseudo })
      : t('discover.similar.sharedFollowers', { count });
  }
  const shared = CATEGORIES_THEMATIQUES_REPLI.find(({ key }) => key === sharedThematics?.[0]);
  return shared ? t('discover.similar.sharedThematic', { thematic: libelleThematique(shared, langue) }) : '';
}

/** In one line, why a member is proposed; empty where there is no reason to give. */
export function formatStat(context: DiscoverContext | undefined, t: TFunction, options: Options = {}): string {
  switch (context?.type) {
    case 'topPredictor':
      return t('discover.topPredictorStat', {
        rank: context.rank,
        score: formatNombre(context.predictionScore),
      });
    case 'suggested':
      return namingOne(context.type, context.mutualFriendsSample, context.mutualFriendsCount, t);
    case 'recentNetwork':
      return namingOne(context.type, context.followedBySample, context.followedByMyFollowersCount, t);
    case 'trending':
      return t('discover.trending.postsThisWeek', { count: context.recentPostsCount });
    case 'similar':
      return likeness(context, t, options);
    default:
      return '';
  }
}
