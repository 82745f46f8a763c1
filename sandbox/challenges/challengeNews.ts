import type { World } from '../base/world.ts';
import type { Words } from '../notifications/inbox.ts';
import { inZuv, nameOf, notify } from '../notifications/notify.ts';
import { recordDeed } from '../progression/deeds.ts';
import type { Challenge } from './challenges.ts';

/** Tells the two members what has just become of their challenge. */
export function tellChallengeNews(world: World, challenge: Challenge) {
  const { id, status, fromId, toId, event, amount, winnerId, resolvedAt } = challenge;
  const [from, to] = [nameOf(world, fromId), nameOf(world, toId)];
  const tell = (memberId: string, type: string, title: Words) =>
    notify(world, memberId, {
      type,
      title,
      message: `${inZuv(amount)} · ${event.title}`,
      data: { challengeId: id },
      actorId: memberId === fromId ? toId : fromId,
    });

  function resultFor(memberId: string): Words {
    if (!winnerId) return { fr: 'Défi remboursé', en: 'Challenge refunded' };
    return winnerId === memberId
      ? { fr: 'Défi gagné !', en: 'Challenge won!' }
      : { fr: 'Défi perdu', en: 'Challenge lost' };
  }

  if (resolvedAt) {
    for (const memberId of [fromId, toId]) tell(memberId, 'CHALLENGE', resultFor(memberId));
    return;
  }
  switch (status) {
    case 'PENDING':
      recordDeed(world, fromId, 'challenge');
      return tell(toId, 'CHALLENGE_RECEIVED', { fr: `${from} te défie`, en: `${from} challenges you` });
    case 'ACCEPTED':
      return tell(fromId, 'CHALLENGE_ACCEPTED', {
        fr: `${to} a accepté ton défi`,
        en: `${to} accepted your challenge`,
      });
    case 'DECLINED':
      return tell(fromId, 'CHALLENGE_DECLINED', { fr: `${to} a refusé ton défi`, en: `${to} declined your challenge` });
    case 'EXPIRED':
      return tell(fromId, 'CHALLENGE_EXPIRED', { fr: 'Ton défi a expiré', en: 'Your challenge has expired' });
    case 'CANCELLED':
      return tell(toId, 'CHALLENGE', { fr: `${from} a retiré son défi`, en: `${from} withdrew their challenge` });
  }
}
