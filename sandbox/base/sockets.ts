import type { Server } from 'socket.io';
import { rooms } from './channel.ts';
import type { Feature } from './feature.ts';
import type { World } from './world.ts';

/** Lets members in with their access token, and puts them into the rooms that their screens ask for. */
export function openSockets(io: Server, world: World, features: Feature[]) {
  const { sessions, channel } = world;
  channel.attach(io);

  io.use((socket, next) => {
    const session = sessions.read(socket.handshake.auth.token);
    if (!session) return next(Object.assign(new Error('unauthorized'), { data: { code: 'WS_AUTH_FAILED' } }));
    socket.data.session = session;
    next();
  });

  io.on('connection', (socket) => {
    const { id, memberId } = socket.data.session;
    socket.join([rooms.everyone, rooms.member(memberId), rooms.session(id)]);
    const onRoom = (name: 'event' | 'match', field: string) => {
      const roomOf = (payload: Record<string, unknown> | undefined) => rooms[name](String(payload?.[field]));
      socket.on(`join:${name}`, (payload) => socket.join(roomOf(payload)));
      socket.on(`leave:${name}`, (payload) => socket.leave(roomOf(payload)));
    };
    onRoom('event', 'eventId');
    onRoom('match', 'matchId');
    for (const feature of features) feature.socket?.(socket, world);
    socket.on('odds_lobby:join', () => socket.join(rooms.lobby));
    socket.on('odds_lobby:leave', () => socket.leave(rooms.lobby));
  });
}
