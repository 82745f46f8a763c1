import { conversationMuette } from '#/features/chat/conversations/muted';
import { ligueMuette } from '#/features/leagues/group';
import type { DiscussionItem } from './discussionList';
import { estEpinglee, estNonLue } from './discussionList';

export type DiscussionAction =
  'lu' | 'epingler' | 'desepingler' | 'silence' | 'masquer' | 'afficher' | 'defier' | 'bloquer' | 'quitter';

export const ACTIONS_DISCUSSION_DESTRUCTIVES: ReadonlySet<DiscussionAction> = new Set(['bloquer', 'quitter']);

export interface DiscussionState {
  type: 'dm' | 'ligue';
  nonLue: boolean;
  muette: boolean;
  masquee: boolean;
  epinglee: boolean;
  proprietaire: boolean;
  defiable?: boolean;
}

export function etatDeDiscussion(
  item: DiscussionItem,
  memberId: string,
  masquee: boolean,
  defiable: boolean,
): DiscussionState {
  const common = { nonLue: estNonLue(item), epinglee: estEpinglee(item) };
  if (item.type === 'dm') {
    return {
      ...common,
      // Whoever was declined must not learn that they were read.
      nonLue: common.nonLue && !item.conversation.isRequest,
      type: 'dm',
      muette: conversationMuette(item.conversation, memberId),
      masquee,
      proprietaire: false,
      defiable,
    };
  }
  const { group } = item;
  // A league is read up to a message that the server knows.
  const lastId = group.lastMessage?.id;
  const nonLue = common.nonLue && Boolean(lastId) && !lastId?.startsWith('optimistic-');
  return {
    ...common,
    type: 'ligue',
    nonLue,
    muette: ligueMuette(group),
    masquee: false,
    proprietaire: group.myRole === 'OWNER',
  };
}

export function actionsDeDiscussion({ type, nonLue, masquee, epinglee, proprietaire, defiable }: DiscussionState) {
  const isDirect = type === 'dm';
  const offered: (DiscussionAction | false | undefined)[] = [
    nonLue && 'lu',
    isDirect && !masquee && (epinglee ? 'desepingler' : 'epingler'),
    'silence',
    isDirect && (masquee ? 'afficher' : 'masquer'),
    isDirect && defiable && 'defier',
    isDirect && 'bloquer',
    !isDirect && !proprietaire && 'quitter',
  ];
  return offered.filter((action): action is DiscussionAction => Boolean(action));
}
