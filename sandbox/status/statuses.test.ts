import { DAY } from '../base/clock.ts';
import { createWorld } from '../base/world.ts';
import { followedBy } from '../social/follows.ts';
import { statusesIn, written } from './seedStatuses.ts';
import { pollRecord } from './statusRecords.ts';

function authorAndFollower() {
  const world = createWorld();
  const [author, ...others] = world.members;
  const follower = others.find(({ id }) => !author?.friends.includes(id));
  if (!author || !follower) throw new Error('The world lacks members.');
  followedBy(world, follower).add(author.id);
  return { world, statuses: statusesIn(world), author, follower };
}

test('a follower sees a status for a day, and never one for friends', () => {
  const { world, statuses, author, follower } = authorAndFollower();
  const seen = () => statuses.liveFor(follower).filter(({ authorId }) => authorId === author.id);
  const open = statuses.publish(author.id, written('Pour tous', 0, 0));
  statuses.publish(author.id, { ...written('Entre nous', 0, 0), isForFriends: true });
  expect(seen()).toEqual([open]);
  world.clock.advance(DAY);
  expect(seen()).toEqual([]);
});

test('the counts of a poll show once one has voted', () => {
  const { world, statuses, author, follower } = authorAndFollower();
  const event = world.events.find(({ outcomes }) => outcomes[0]?.code === 'A');
  const poll = statuses.publish(author.id, { type: 'POLL', event });
  expect(pollRecord(follower, poll)).toMatchObject({ votesA: null, byOutcome: [] });
  statuses.vote(poll, follower.id, 'A');
  expect(pollRecord(follower, poll)).toMatchObject({ votesA: 1, myVote: 'A' });
});
