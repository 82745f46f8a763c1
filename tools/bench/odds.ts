import { rooms } from '../../sandbox/base/channel.ts';
import type { SandboxEvent } from '../../sandbox/base/types.ts';
import type { Sandbox } from '../../sandbox/startSandbox.ts';

const SECONDS = 3;
const MESSAGES_A_SECOND = 200;

/** Odds of one event after the other, as many as on the evening of a final. */
export async function burst({ world }: Sandbox, events: readonly SandboxEvent[]) {
  for (let sent = 0; sent < SECONDS * MESSAGES_A_SECOND; sent++) {
    const event = events[sent % events.length];
    const byOutcome = event?.outcomes.map(({ id, code }, place) => ({
      outcomeId: id,
      code,
      totalAmount: 100_000 + ((sent * 37 * (place + 1)) % 97) * 1000,
      betCount: 9,
    }));
    world.channel.push(rooms.lobby, 'event:odds_update', {
      eventId: event?.id ?? '',
      issueA: {},
      issueB: {},
      byOutcome,
    });
    if (sent % 10 === 9) await new Promise((next) => setTimeout(next, 10_000 / MESSAGES_A_SECOND));
  }
}
