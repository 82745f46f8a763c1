/*
 * Turns the present state of a challenge into notifications, so it has to be called after each
 * change has been written to the challenge. A result goes to both members; any other change goes
 * to the one who didn't cause it, or to the challenger when the offer expires.
 */
import type { World } from '../base/world.ts';
import type { Words } from '../notifications/inbox.ts';
import { inZuv, nameOf, notify } from '../notifications/notify.ts';
import { recordDeed } from '../progression/deeds.ts';
import type { Challenge } from './challenges.ts';

/** Tells the two members what has just become of their challenge. */
export function tellChallengeNews(world: World, challenge: Challenge) {
  const { id, status, fromId, toId, event, amount, winnerId, resolvedAt } = challenge;
  function tell(memberId: string, type: string, title: Words) {
    // The notification shows the opponent as its actor, whoever made the change.
    const actorId = memberId === fromId ? toId : fromId;
    const message = `${nameOf(world, actorId)} · ${inZuv(amount)} · ${event.title}`;
    notify(world, memberId, { type, title, message, data: { challengeId: id }, actorId });
  }

  function resultFor(memberId: string): Words {
    if (!winnerId) return { fr: 'Défi remboursé', en: 'Challenge refunded' };
    return winnerId === memberId
      ? { fr: 'Défi gagné !', en: 'Challenge won!' }
      : { fr: 'Défi perdu', en: 'Challenge lost' };
  }

  // Comes before the statuses because a settled challenge is still ACCEPTED: the switch would tell
  // the challenger of the acceptance a second time.
  if (resolvedAt) {
    for (const memberId of [fromId, toId]) tell(memberId, 'CHALLENGE', resultFor(memberId));
    return;
  }
  switch (status) {
    case 'PENDING':
      // Counted when the offer is made, whatever the friend answers.
      recordDeed(world, fromId, 'challenge');
      return tell(toId, 'CHALLENGE_RECEIVED', { fr: 'Défi reçu', en: 'Challenge received' });
    case 'ACCEPTED':
      return tell(fromId, 'CHALLENGE_ACCEPTED', { fr: 'Défi accepté', en: 'Challenge accepted' });
    case 'DECLINED':
      return tell(fromId, 'CHALLENGE_DECLINED', { fr: 'Défi refusé', en: 'Challenge declined' });
    case 'EXPIRED':
      return tell(fromId, 'CHALLENGE_EXPIRED', { fr: 'Défi expiré', en: 'Challenge expired' });
    case 'CANCELLED':
      return tell(toId, 'CHALLENGE', { fr: 'Défi retiré', en: 'Challenge withdrawn' });
  }
}
