import { createApi } from '../api.ts';
import { createMishaps } from '../base/mishaps.ts';
import { createWorld } from '../base/world.ts';
import { createEventTalk } from './eventTalk.ts';

test.each([
  ['PUBLIC', ['noor'], 'A'],
  ['PRIVATE', [], null],
])(
  'the stake of a member whose bets are %s is announced by %j, and shown beside their messages as %j',
  async (betsVisibility, names, side) => {
    const world = createWorld();
    const api = createApi(world, createMishaps());
    const noor = world.findMember('noor');
    const free = world.events.find(
      ({ id, status, outcomes }) =>
        status === 'OPEN' &&
        outcomes.length === 2 &&
        !world.market.betsOn(id).some(({ memberId }) => memberId === noor?.id),
    );
    if (!noor || !free) throw new Error('The world lacks its member or an event.');
    const headers = { authorization: `Bearer ${world.sessions.open(noor).accessToken}` };
    await api.request('/api/v1/users/me/privacy', {
      method: 'PATCH',
      headers,
      body: JSON.stringify({ betsVisibility }),
    });

    const announced: unknown[] = [];
    const push = (_to: unknown, event: string, payload: { username?: string }) =>
      event === 'event_chat:bet_ticker' && announced.push(payload.username);
    Object.assign(world.channel, { isWatched: () => true, push });
    world.market.place(noor, free, { issue: 'A', amount: 100_000 });
    expect(announced).toEqual(names);
    expect(createEventTalk(world, free).say(noor.id, { type: 'TEXT', content: 'Salut' }).userIssue).toBe(side);
  },
);
