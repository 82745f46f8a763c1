import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { SocketProvider } from '#/core/socket/SocketProvider';
import { SessionContext } from './SessionContext';

const clients: QueryClient[] = [];
// What a cache keeps, it keeps by timers.
afterEach(() => {
  for (const client of clients.splice(0)) client.clear();
});

export function newClient() {
  const client = new QueryClient({ defaultOptions: { queries: { retryDelay: 0 } } });
  clients.push(client);
  return client;
}

export function memberOf(client: QueryClient, isAuthenticated = true) {
  return ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={client}>
      <SessionContext value={{ isAuthenticated, token: null, user: isAuthenticated ? { id: 'me' } : null }}>
        <SocketProvider>{children}</SocketProvider>
      </SessionContext>
    </QueryClientProvider>
  );
}

/** An answer that comes when the test says so. */
export function later<T>() {
  let arrive = (_value: T) => {};
  const answer = new Promise<T>((resolve) => {
    arrive = resolve;
  });
  return { answer, arrive: (value: T) => act(async () => arrive(value)) };
}
