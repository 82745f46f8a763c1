import type { World } from '../../../sandbox/base/world.ts';
import { addGains, addNotifications, addPacks } from './belongings.ts';
import { addEventsAndBets, addPredictions } from './betting.ts';
import { addChats } from './chats.ts';
import { addLeague } from './league.ts';
import { addPlayers } from './people.ts';
import { addPosts } from './posts.ts';
import { addChallenges, befriend } from './social.ts';

/** Makes each list long. The ranking is so already, and the friends' activity becomes so by their bets and challenges. */
export function crowd(world: World) {
  // First: they copy what the usual world holds, not the news of all that follows.
  addNotifications(world);
  addPosts(world);
  addPredictions(world);
  addEventsAndBets(world);
  const players = addPlayers(world);
  addChats(world, players);
  befriend(world, players);
  addChallenges(world);
  addLeague(world, players);
  addGains(world);
  addPacks(world);
}
