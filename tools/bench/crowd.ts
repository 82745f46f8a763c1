import { HOUR } from '../../sandbox/base/clock.ts';
import { BANK, purse } from '../../sandbox/base/ledger.ts';
import type { SandboxEvent } from '../../sandbox/base/types.ts';
import type { World } from '../../sandbox/base/world.ts';
import { conversationsIn } from '../../sandbox/chat/conversations.ts';
import { writeLongThread } from '../../sandbox/chat/longThread.ts';
import { newMember } from '../../sandbox/members/members.ts';
import { READY_MEMBERS } from '../../sandbox/members/readyMembers.ts';

export const FRIEND = 'rosalie';
const COPIES = 3;
const CHATS = 200;
const STAKE = 100_000;

function memberNamed(world: World, name: string) {
  const member = world.findMember(name);
  if (!member) throw new Error(`The sandbox has no member ${name}.`);
  return member;
}

export const meIn = (world: World) => memberNamed(world, READY_MEMBERS.ready.email);
export const friendOf = (world: World) => memberNamed(world, FRIEND);

function copyOf(world: World, event: SandboxEvent): SandboxEvent {
  const id = world.random.id();
  const outcomes = event.outcomes.map((outcome) => ({ ...outcome, id: `${id}:${outcome.code}` }));
  return { ...event, id, outcomes, featured: false };
}

function openChats(world: World) {
  const [me, chats, now] = [meIn(world), conversationsIn(world), world.clock.now()];
  for (let rank = 1; rank <= CHATS; rank++) {
    const other = newMember(world.random, now, `joueur_${rank}`, `joueur_${rank}@zebrolan.example`);
    world.members.push(other);
    chats.add(chats.between(me, other.id), me.id, { content: 'Tu joues ce soir ?' }, now - rank * HOUR);
  }
}

/** Makes each list long: some 300 open events, a bet of the member's on most of them, 200 chats and one of 2,000 messages. */
export function crowd(world: World) {
  const me = meIn(world);
  const now = world.clock.now();
  const open = world.events.filter(
    ({ status, opensAt, bettingClosesAt }) => status === 'OPEN' && opensAt < now && now < bettingClosesAt,
  );
  for (const event of Array.from({ length: COPIES }, () => open.map((one) => copyOf(world, one))).flat()) {
    world.events.push(event);
    for (let bets = 0; bets < 3; bets++) world.crowd(event);
    world.ledger.move(BANK, purse(me.id), STAKE, { type: 'BONUS' });
    world.market.place(me, event, { issue: event.outcomes[0]?.code ?? '', amount: STAKE, acceptPool: 'ALWAYS' });
  }
  writeLongThread(world, me, friendOf(world).id);
  openChats(world);
}
