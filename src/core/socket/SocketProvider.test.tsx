import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { act, render, renderHook, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Server } from 'socket.io';
import { SessionContext } from '#/core/session/SessionContext';
import { Freeze } from '#/ui/navigation/Freeze';

const http = createServer();
const io = new Server(http);
const tokens = () => [...io.sockets.sockets.values()].map((socket) => socket.handshake.auth.token);

let socket: typeof import('./SocketProvider');
let useSocketEvent: typeof import('./useSocketEvent').useSocketEvent;

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  await new Promise<void>((ready) => http.listen(0, '127.0.0.1', ready));
  // Read when the modules load.
  process.env.EXPO_PUBLIC_API_URL = `http://127.0.0.1:${(http.address() as AddressInfo).port}/api/v1`;
  socket = require('./SocketProvider');
  useSocketEvent = require('./useSocketEvent').useSocketEvent;
});

afterAll(() => io.close());

const heard: string[] = [];

function Broken() {
  useSocketEvent('bet:placed', (bet: unknown) => heard.push((bet as { event: { title: string } }).event.title));
  return null;
}

function Screen({ name }: { name: string }) {
  const { isConnected } = socket.useSocket();
  useSocketEvent('bet:placed', (bet: unknown) => heard.push(`${name} ${bet}`));
  return <Text>{isConnected ? 'connected' : 'cut'}</Text>;
}

test('a screen hears the server through every change of connection, until the member signs out', async () => {
  const app = (token: string | null, name = 'Awa') => (
    <SessionContext value={{ isAuthenticated: Boolean(token), token, user: token ? { id: 'me' } : null }}>
      <socket.SocketProvider>
        <Broken />
        <Screen name={name} />
      </socket.SocketProvider>
    </SessionContext>
  );

  const { rerender, findByText, getByText } = await render(app('first'));
  getByText('cut');
  await act(() => require('#/core/certificatePinning').initCertificatePinning());
  await findByText('connected');
  io.emit('bet:placed', 1);
  await waitFor(() => expect(heard).toEqual(['Awa 1']));

  await rerender(app('second', 'Ben'));
  await waitFor(() => expect(tokens()).toEqual(['second']));
  await findByText('connected');
  io.emit('bet:placed', 2);
  await waitFor(() => expect(heard).toEqual(['Awa 1', 'Ben 2']));

  await rerender(app(null));
  getByText('cut');
  await waitFor(() => expect(tokens()).toEqual([]));
});

test('outside the provider the hooks say what is missing', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await expect(renderHook(() => socket.useSocketState())).rejects.toThrow(
    'useSocketState must be used within a SocketProvider',
  );
  await expect(renderHook(() => socket.useSocketActions())).rejects.toThrow(
    'useSocketActions must be used within a SocketProvider',
  );
});

test('a frozen page hears the client that has replaced its own', async () => {
  const app = (token: string, freeze: boolean) => (
    <SessionContext value={{ isAuthenticated: true, token, user: { id: 'me' } }}>
      <socket.SocketProvider>
        <Freeze freeze={freeze}>
          <Screen name="Below" />
        </Freeze>
      </socket.SocketProvider>
    </SessionContext>
  );
  heard.length = 0;
  const { rerender, findByText } = await render(app('third', false));
  await findByText('connected');
  await rerender(app('third', true));
  await rerender(app('fourth', true));
  await waitFor(() => expect(tokens()).toEqual(['fourth']));
  await waitFor(() => {
    io.emit('bet:placed', 3);
    expect(heard).toContain('Below 3');
  });
});
