import type { World } from '../base/world.ts';
import type { News, Words } from './inbox.ts';
import { nameOf } from './notify.ts';

/** What follows the name of the member who did it. */
const DEEDS = {
  FRIEND_REQUEST: { fr: "veut t'ajouter en ami", en: 'wants to be your friend' },
  FRIEND_ACCEPTED: { fr: 'a accepté ta demande', en: 'accepted your request' },
  NEW_FOLLOWER: { fr: 'te suit', en: 'follows you' },
  FEED_POST_LIKED: { fr: 'a réagi à ta publication', en: 'reacted to your post' },
  FEED_POST_COMMENTED: { fr: 'a commenté ta publication', en: 'commented on your post' },
  FEED_POST_REPOSTED: { fr: 'a republié ta publication', en: 'reposted your post' },
  WALL_BET_MATCHED: { fr: 'a relevé ton klash', en: 'took your klash' },
  WALL_BET_COMMENTED: { fr: 'a commenté ton klash', en: 'commented on your klash' },
};

/** What one member has done to another. */
export function deedNews(
  world: World,
  type: keyof typeof DEEDS,
  actorId: string,
  about: { message?: Words; data?: News['data'] } = {},
): News {
  const name = nameOf(world, actorId);
  return { ...about, type, actorId, title: { fr: `${name} ${DEEDS[type].fr}`, en: `${name} ${DEEDS[type].en}` } };
}
