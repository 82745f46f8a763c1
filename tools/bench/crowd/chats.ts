import { HOUR } from '../../../sandbox/base/clock.ts';
import type { Member } from '../../../sandbox/base/types.ts';
import type { World } from '../../../sandbox/base/world.ts';
import { conversationsIn } from '../../../sandbox/chat/conversations.ts';
import { writeLongThread } from '../../../sandbox/chat/longThread.ts';
import { friendOf, meIn } from './people.ts';

/** A chat with each player, and one of 2,000 messages. */
export function addChats(world: World, players: Member[]) {
  const [me, chats, now] = [meIn(world), conversationsIn(world), world.clock.now()];
  writeLongThread(world, me, friendOf(world).id);
  for (const [rank, { id }] of players.entries()) {
    chats.add(chats.between(me, id), me.id, { content: 'Tu joues ce soir ?' }, now - (rank + 1) * HOUR);
  }
}
