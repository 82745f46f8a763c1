import { createRandom } from '../../../sandbox/base/random.ts';
import { conversationsIn } from '../../../sandbox/chat/conversations.ts';
import { READY_MEMBERS } from '../../../sandbox/members/readyMembers.ts';
import { pause } from '../appInNode.ts';
import type { Run } from '../stress.ts';
import { createTrouble } from '../trouble.ts';
import { createPhone } from './phones.ts';
import { judge } from './verdict.ts';

const EVERY = { mishap: 4, tunnel: 35, appEnd: 110, serverRestart: 170 };
/** Nobody goes on writing under more unsent messages than this. */
const MOST_WAITING = 4;

/** Two members write to each other, each in an app of their own. */
export async function stress({ seed, speed, actions, isLate }: Run) {
  const random = createRandom(seed);
  const trouble = await createTrouble(random);
  const { world } = trouble;
  process.env.EXPO_PUBLIC_API_URL = `${trouble.url}/api/v1`;
  const [first, second] = [READY_MEMBERS.ready, READY_MEMBERS.friend].map(({ username }) => world.findMember(username));
  if (!first || !second) throw new Error('The sandbox lacks its two friends.');
  const conversation = conversationsIn(world).between(first, second.id);
  const sides = await Promise.all(
    [first, second].map(async (member) => ({
      name: member.username,
      phone: await createPhone(world, member, { speed, conversationId: conversation.id }),
      written: [] as string[],
      resent: new Set<string>(),
      unanswered: [] as string[],
    })),
  );

  const counts = { tunnels: 0, appEnds: 0 };
  async function reopen({ phone, unanswered }: (typeof sides)[number]) {
    counts.appEnds += 1;
    unanswered.push(...(await phone.ask('unanswered')));
    await phone.restart();
  }
  /** A token that is refused twice ends the session. */
  const signInAgain: typeof reopen = async (side) => {
    if (!(await side.phone.ask('isSignedIn'))) await reopen(side);
  };

  for (let turn = 1; turn <= actions && !isLate(); turn += 1) {
    const side = random.pick(sides);
    const { name, phone, written, resent } = side;
    if (turn % EVERY.mishap === 0) {
      // What aims at a request that a chat never makes would wait for ever, and leave no room for more.
      await trouble.calm();
      trouble.plan('POST /conversations');
    }
    if (turn % EVERY.tunnel === 0) {
      counts.tunnels += 1;
      await phone.ask('loseConnection', random.between(1000, 40_000));
    }
    const text = `${name} ${turn}`;
    written.push(text);
    const waiting = await phone.ask('send', text);
    if (turn % EVERY.appEnd === 0) await reopen(side);
    await signInAgain(side);
    if (turn % EVERY.serverRestart === 0) await trouble.restart();
    const again = random.next() < 0.15 ? await phone.ask('resend') : null;
    if (again) resent.add(again);
    await pause(waiting > MOST_WAITING ? 5000 : random.between(0, 900));
  }

  await trouble.calm();
  await Promise.all(sides.map(signInAgain));
  await Promise.all(sides.map(({ phone }) => phone.ask('settle')));
  await pause(60_000);
  for (const { phone, unanswered } of sides) unanswered.push(...(await phone.ask('unanswered')));
  const verdicts = await Promise.all(
    sides.map(async (side) => judge({ ...side, thread: await side.phone.ask('read') }, conversation.messages)),
  );
  await Promise.all(sides.map(({ phone }) => phone.stop()));
  await trouble.stop();

  const total = (numbers: number[]) => numbers.reduce((sum, one) => sum + one, 0);
  const figures = {
    'messages written, stored': `${total(sides.map(({ written }) => written.length))}, ${conversation.messages.length}`,
    'shown as failed': total(verdicts.map(({ failed }) => failed)),
    'stored late, after a time-out': total(verdicts.map(({ late }) => late)),
    // The server can't tell a message sent again from a new one, and the first may still be on its way.
    'sent again by hand, then twice': `${total(sides.map(({ resent }) => resent.size))}, ${total(verdicts.map(({ doubled }) => doubled))}`,
    'mishaps, restarts': `${trouble.counts.mishaps}, ${trouble.counts.restarts}`,
    'tunnels, apps ended': `${counts.tunnels}, ${counts.appEnds}`,
  };
  return { figures, faults: verdicts.flatMap(({ faults }) => faults) };
}
