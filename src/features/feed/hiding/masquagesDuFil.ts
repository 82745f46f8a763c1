import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { auFinDeSession } from '#/core/session/purge';
import { toast } from '#/core/toast';
import { avertirEchec } from '#/core/write/avertirEchec';
import { codeErreurApi } from '#/features/betting/rules/apiRefusal';
import {
  type HideBody,
  type HideScope,
  hidePost,
  unhidePost,
  unmuteFeedAuthor,
  unmuteFeedTopic,
} from '#/features/feed/api/hidingApi';
import type { FeedItem } from '#/features/feed/feedItem';
import { type FeedTarget, targetOfPost } from '#/features/feed/post';
import { i18n } from '#/i18n/i18n';
import { creerMasquages } from './creerMasquages';

const TOO_MANY_AUTHORS = 'feed_author_mute_limit_reached';

const CLES_REFUS_MASQUAGE = new Map([
  [TOO_MANY_AUTHORS, 'feed.masque.refus.limiteAuteurs'],
  ['feed_item_not_found', 'feed.masque.refus.introuvable'],
] as const);

export const cleDeCible = ({ postId, eventId }: FeedTarget) => (eventId ? `event:${eventId}` : (postId ?? ''));

/** An event and its hot post share one key. */
export function cleDeMasquage(item: FeedItem) {
  if (item.type === 'event') return item.data?.id ? cleDeCible({ eventId: item.data.id }) : '';
  return item.type === 'post' && item.data ? cleDeCible(targetOfPost(item.data)) : '';
}

function avertirRefusMasquage(error: unknown) {
  const key = CLES_REFUS_MASQUAGE.get(codeErreurApi(error) as typeof TOO_MANY_AUTHORS);
  if (key) toast.error(i18n.t(key));
  else avertirEchec(error);
}

/** With too many authors muted already, the post is hidden all the same. */
async function envoyerMasquage(body: HideBody) {
  const session = generationDeSession();
  try {
    return await hidePost(body);
  } catch (error) {
    if (codeErreurApi(error) !== TOO_MANY_AUTHORS || !sessionToujours(session)) throw error;
    const scope = await hidePost({ ...body, reason: 'not_interested' });
    avertirRefusMasquage(error);
    return scope;
  }
}

async function defaireMasquage(target: FeedTarget, scope: HideScope | null) {
  const [unhide, ...unmutes] = await Promise.allSettled([
    unhidePost(target),
    scope?.mutedAuthorId && unmuteFeedAuthor(scope.mutedAuthorId),
    scope?.mutedThematic && unmuteFeedTopic(scope.mutedThematic),
  ]);
  if (unhide.status === 'rejected') throw unhide.reason;
  const refused = unmutes.find((unmute) => unmute.status === 'rejected');
  if (refused) avertirRefusMasquage(refused.reason);
}

export const masquagesDuFil = creerMasquages(envoyerMasquage, avertirRefusMasquage, defaireMasquage);

auFinDeSession(() => masquagesDuFil.oublier());
