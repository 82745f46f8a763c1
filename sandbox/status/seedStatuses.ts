/*
 * Builds a world's statuses and fills them with invented ones before anybody reads them. The
 * seeding draws on bets, the wall, challenges, the feed and stickers, so the first use of
 * `statusesIn` reaches into those as well. `add` dates each status and gives it views and votes;
 * `written` and `photo` shape the commonest contents.
 */
import { HOUR } from '../base/clock.ts';
import { perWorld } from '../base/feature.ts';
import { createRandom } from '../base/random.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { challengesIn } from '../challenges/challenges.ts';
import { hummedVoice } from '../chat/hummedVoice.ts';
import { feedIn } from '../feed/posts.ts';
import { sonicStickers } from '../stickers/sonicStickers.ts';
import { wallIn } from '../wall/klashs.ts';
import { createStatuses, REACTIONS, type StatusContent, type Statuses } from './statuses.ts';

export const written = (content: string, backgroundPreset: number, fontPreset: number): StatusContent => ({
  type: 'TEXT',
  content,
  backgroundPreset,
  fontPreset,
});

export const photo = (scene: string, content?: string): StatusContent => ({
  type: 'IMAGE',
  picture: `scenes/${scene}`,
  content,
});

/** A day of the ready member's friends, with every kind of status, and a past week of the member's own. */
function seed(world: World, statuses: Statuses) {
  const [ready] = world.members;
  if (!ready) return;
  // A generator of its own with a fixed seed, so the same members and events give the same views.
  // Draws follow the order of the `add` calls: inserting one changes those after it.
  const random = createRandom(240);
  // Follows the order of the ready member's own list, which decides who becomes first, second and
  // so on below.
  const friends = ready.friends.flatMap((id) => world.members.filter((one) => one.id === id && !one.blocked));
  const open = world.events.filter(({ status, picture }) => status === 'OPEN' && picture);
  const duels = open.filter(({ outcomes }) => outcomes.length === 2);

  function add(author: Member | undefined, hoursAgo: number, content: StatusContent) {
    // With fewer than six friends some authors are undefined; their statuses are left out, and the
    // caller gets undefined.
    if (!author) return;
    const status = statuses.add(author.id, content, world.clock.now() - hoursAgo * HOUR);
    for (const id of author.friends) {
      // The ready member is skipped before any draw, so friends' statuses start unseen. About a
      // quarter of the others are skipped too.
      if (id === ready?.id || random.next() < 0.25) continue;
      // Null is a view without a reaction. Of an author's other friends, about 0.75 × 0.4 = 30%
      // react and 45% just look.
      status.views.set(id, random.next() < 0.4 ? random.pick(REACTIONS.slice(2)) : null);
      // Reached by viewers alone, so nobody votes in a poll without having seen it.
      if (content.type === 'POLL' && content.event) status.votes.set(id, random.pick(content.event.outcomes).code);
    }
    return status;
  }

  function betOf(author: Member | undefined): StatusContent {
    // Anonymous bets are passed over, so sharing doesn't reveal one. Without a bet, both `bet` and
    // `event` stay undefined.
    const bet = author && world.market.betsOf(author.id).findLast(({ isAnonymous }) => !isAnonymous);
    const event = world.events.find(({ id }) => id === bet?.eventId);
    return { type: 'BET_SHARE', content: "🔥 Celui-là, j'y crois", bet, event };
  }

  const [first, second, third, fourth, fifth, sixth] = friends;
  const voice = hummedVoice(world);
  // Somebody else's klash, since the caption below asks who will take it up.
  const klash = wallIn(world).all.find(({ status, posterId }) => status === 'OPEN' && posterId !== ready.id);
  const challenge = challengesIn(world).of(ready)[0];
  const post = feedIn(world).posts.find(({ image }) => image);
  const transcription = 'Je te le dis, ça se jouera dans les dix dernières minutes.';

  // Each author's statuses are added oldest first, here 5, 3 and 0.4 hours ago, the last being 24
  // minutes.
  add(first, 5, written('Ce soir, personne ne bouge avant le coup de sifflet final.', 15, 3));
  // Kept because the fourth friend's reshare below needs its id, so this call must come first.
  const stadium = add(first, 3, photo('football-stade', 'On y est. Quelle ambiance'));
  add(first, 0.4, { type: 'POLL', event: duels[0], content: 'Tu vois qui, toi ?' });
  add(second, 9, { type: 'AUDIO', voice, transcription, content: 'Mon analyse à chaud' });
  add(second, 1.5, betOf(second));
  add(third, 7, { type: 'WALLBET_SHARE', wallBetId: klash?.id, content: 'Qui le relève ?' });
  add(third, 4, { type: 'SONIC_STICKER', sonicStickerId: sonicStickers(world)[0]?.id, content: 'Moi, au résultat' });
  add(third, 2.5, { type: 'POLL', event: open.find(({ outcomes }) => outcomes.length > 2) });
  add(fourth, 12, { type: 'EVENT_SHARE', event: duels[1], content: 'À suivre de près' });
  add(fourth, 8, { type: 'POST_SHARE', feedPostId: post?.id });
  add(fourth, 6, { type: 'CHALLENGE_SHARE', challenge, event: challenge?.event, content: 'Le défi est lancé' });
  add(fourth, 2.8, { type: 'STATUS_RESHARE', originalId: stadium?.id });
  add(fifth, 14, written('Trois pronostics, trois justes. Je dis ça, je ne dis rien.', 13, 4));
  // The one friend's status that the ready member has already seen, without reacting.
  add(sixth, 19, photo('cyclisme-montagne', 'Le col, enfin'))?.views.set(ready.id, null);

  // These four are 31 to 140 hours old, so all are past a day and within six.
  add(ready, 140, photo('tennis-terre', 'Premier set de la saison'));
  add(ready, 96, { type: 'POLL', event: duels[2], content: "J'hésite encore" });
  add(ready, 70, { type: 'AUDIO', voice, transcription });
  add(ready, 31, written('Grand soleil sur le lac', 2, 1));
}

export const statusesIn = perWorld((world) => {
  const statuses = createStatuses(world);
  // The statuses are handed over because `statusesIn` has not returned yet: calling it from the
  // seeding would start again.
  seed(world, statuses);
  return statuses;
});
