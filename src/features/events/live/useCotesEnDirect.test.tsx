import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, render, waitFor } from '@testing-library/react-native';
import { memo } from 'react';
import { Server } from 'socket.io';
import { eventStatusChanged } from '#/core/live/events';
import { SessionContext } from '#/core/session/SessionContext';
import type { Event } from '#/features/events/event';

const http = createServer();
const io = new Server(http);
/** Those who hear the odds of all events. */
const LOBBY = 'lobby';
io.on('connection', (socket) => {
  socket.on('odds_lobby:join', () => socket.join(LOBBY));
  socket.on('odds_lobby:leave', () => socket.leave(LOBBY));
});
const listening = () => io.of('/').adapter.rooms.get(LOBBY)?.size ?? 0;

/** Loaded once the address of the server is known. */
const load = () => ({
  ...(require('#/core/certificatePinning') as typeof import('#/core/certificatePinning')),
  ...(require('#/core/network/connectivityManager') as typeof import('#/core/network/connectivityManager')),
  ...(require('#/core/socket/socketService') as typeof import('#/core/socket/socketService')),
  ...(require('#/core/socket/SocketProvider') as typeof import('#/core/socket/SocketProvider')),
  ...(require('./useCotesEnDirect') as typeof import('./useCotesEnDirect')),
});

let app: ReturnType<typeof load>;
const client = new QueryClient();
const PREFIX = ['events', 'evenements'];
const LIST = [...PREFIX, 'liste'];
const events = Array.from({ length: 60 }, (_, place) => ({ id: `e${place}`, title: 'Finale', status: 'OPEN' }));

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  await new Promise<void>((ready) => http.listen(0, '127.0.0.1', ready));
  process.env.EXPO_PUBLIC_API_URL = `http://127.0.0.1:${(http.address() as AddressInfo).port}/api/v1`;
  app = load();
  await app.initCertificatePinning();
});

afterAll(async () => {
  app.socketService.disconnect();
  app.connectivityManager.markUp();
  client.clear();
  await io.close();
});

const drawn: string[] = [];
const Row = memo(({ event }: { event: Event }) => {
  drawn.push([event.id, event.stats?.totalAmount, event.status === 'OPEN' ? [] : event.status].flat().join(' '));
  return null;
});

function Screen({ active }: { active: boolean }) {
  app.useCotesEnDirect(active, PREFIX);
  const { data } = useQuery<{ data: Event[] }>({
    queryKey: LIST,
    queryFn: async () => ({ data: [...events] }),
    enabled: active,
    staleTime: 60_000,
  });
  return data?.data.map((event) => <Row event={event} key={event.id} />);
}

const screen = (active: boolean) => (
  <QueryClientProvider client={client}>
    <SessionContext value={{ isAuthenticated: true, token: 'token', user: { id: 'me' } }}>
      <app.SocketProvider>
        <Screen active={active} />
      </app.SocketProvider>
    </SessionContext>
  </QueryClientProvider>
);

test('a burst of pushed odds draws the rows that it is about; what changes under another page shows on the way back', async () => {
  const { rerender } = await render(screen(true));
  await waitFor(() => expect([listening(), drawn.length]).toEqual([1, events.length]));

  drawn.length = 0;
  await act(async () => {
    for (let total = 1; total <= 200; total += 1) {
      io.to(LOBBY).emit('event:odds_update', { eventId: total % 2 ? 'e3' : 'e40', totalPool: total });
    }
  });
  await waitFor(() => expect(drawn.at(-1)).toBe('e40 200'));
  expect(new Set(drawn.map((row) => row.split(' ')[0]))).toEqual(new Set(['e3', 'e40']));

  // Covered by the page of an event, the list hears nothing more.
  await rerender(screen(false));
  await waitFor(() => expect(listening()).toBe(0));
  events[3] = { id: 'e3', title: 'Finale', status: 'CLOSED' };
  drawn.length = 0;
  await rerender(screen(true));
  expect(drawn).toEqual([]);
  await rerender(screen(false));
  await act(async () => eventStatusChanged(client, { eventId: 'e3', status: 'CLOSED' }));
  await rerender(screen(true));
  await waitFor(() => expect(drawn).toContain('e3  CLOSED'));
});
