import { io, type Socket } from 'socket.io-client';
import { READY_MEMBERS } from '../members/readyMembers.ts';
import { startSandbox } from '../startSandbox.ts';

const heard = <T>(socket: Socket, event: string) => new Promise<T>((resolve) => socket.once(event, resolve));

test('the socket lets members in, and pushes their bets, their balance and the odds of everything', async () => {
  const { url, io: server, world, stop } = await startSandbox();
  const connect = (token?: string) => io(url, { transports: ['websocket'], auth: { token }, reconnection: false });
  const stranger = connect('x.y.z');
  expect(await heard(stranger, 'connect_error')).toMatchObject({ data: { code: 'WS_AUTH_FAILED' } });

  const member = world.findMember(READY_MEMBERS.ready.username);
  const event = world.events.find(({ listed, bettingClosesAt }) => !listed && bettingClosesAt > Date.now());
  if (!member || !event) throw new Error('The world lacks its member or its events.');
  const socket = connect(world.sessions.open(member).accessToken);
  await heard(socket, 'connect');
  const joined = new Promise((resolve) => server.of('/').adapter.once('create-room', resolve));
  socket.emit('odds_lobby:join');
  await joined;

  const all = Promise.all(
    ['bet:placed', 'wallet:balance_update', 'event:odds_update'].map((name) => heard(socket, name)),
  );
  const held = world.market.betsOn(event.id).find(({ memberId }) => memberId === member.id)?.issue;
  world.market.place(member, event, { issue: held ?? 'A', amount: 100_000 });
  expect(await all).toMatchObject([
    { eventId: event.id, myBetsOnEvent: { bettedIssue: held ?? 'A' } },
    { balance: world.ledger.balance(`member:${member.id}`), reason: 'bet_placed' },
    { eventId: event.id, totalPool: expect.any(Number) },
  ]);

  const gone = heard(socket, 'disconnect');
  world.sessions.endAll(member.id);
  await gone;
  stranger.close();
  await stop();
});
