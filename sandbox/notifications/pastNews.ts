import { DAY, HOUR } from '../base/clock.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { isOpen } from '../events/eventSearch.ts';
import { feedIn } from '../feed/posts.ts';
import { followersOf } from '../social/follows.ts';
import { friendshipsIn } from '../social/friendships.ts';
import { betNews, endOf, interests, openingNews } from './betNews.ts';
import { file, type News, newNotice } from './inbox.ts';
import { deedNews } from './socialNews.ts';

type Dated = [at: number | undefined, news: News];

/** Older ones have been read. */
const UNREAD_FOR = 12 * HOUR;

function ofBets(world: World, member: Member) {
  return world.market.betsOf(member.id).flatMap((bet): Dated[] => {
    const event = world.events.find(({ id }) => id === bet.eventId);
    if (!event || bet.origin) return [];
    return [
      [bet.matchedAt, betNews('BET_MATCHED', event, bet)],
      [bet.resolvedAt, betNews(endOf(bet), event, bet)],
    ];
  });
}

const ofEvents = (world: World, member: Member) =>
  world.events
    .filter((event) => interests(member, event) && isOpen(world, event))
    .map((event): Dated => [event.opensAt, openingNews(event)]);

const ofPosts = (world: World, member: Member) =>
  feedIn(world)
    .posts.filter(({ authorId }) => authorId === member.id)
    .flatMap(({ id, comments }) =>
      comments
        .filter(({ authorId }) => authorId !== member.id)
        .map(
          ({ authorId, content, createdAt }): Dated => [
            createdAt,
            deedNews(world, 'FEED_POST_COMMENTED', authorId, { message: content, data: { postId: id } }),
          ],
        ),
    );

const ofMembers = (world: World, member: Member): Dated[] => [
  ...friendshipsIn(world)
    .received(member)
    .map(({ fromId, at }): Dated => [at, deedNews(world, 'FRIEND_REQUEST', fromId)]),
  ...followersOf(world, member).map(
    (id, rank): Dated => [world.clock.now() - 3 * HOUR - rank * 1.3 * DAY, deedNews(world, 'NEW_FOLLOWER', id)],
  ),
];

/** What the member that a person signs in as was told before the sandbox started. */
export function filePastNews(world: World) {
  const [ready] = world.members;
  if (!ready) return;
  const past = [ofBets, ofEvents, ofPosts, ofMembers].flatMap((of) => of(world, ready));
  const readUntil = world.clock.now() - UNREAD_FOR;
  file(world, ready.id, ...past.flatMap(([at, news]) => (at ? newNotice(world, news, at, at < readUntil) : [])));
}
