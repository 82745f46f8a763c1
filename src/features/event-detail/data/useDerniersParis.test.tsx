import { onlineManager } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { memberOf, newClient } from '#/core/session/testMember';
import { AuthContext, type AuthContextValue } from '#/features/auth/useAuth';
import { answers, event } from '#/features/events/testServer';
import { useDerniersParis } from './useDerniersParis';

afterEach(() => onlineManager.setOnline(true));

test('offline nobody knows whether there are bets, and they come with the network', async () => {
  answers.set('/events/e1/bets', () => ({ items: [{ id: 'b1', issue: 'A', amount: 500 }] }));
  onlineManager.setOnline(false);
  const Member = memberOf(newClient());
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Member>
      <AuthContext value={{ user: { id: 'me' } } as AuthContextValue}>{children}</AuthContext>
    </Member>
  );
  const { result } = await renderHook(() => useDerniersParis(event('e1'), 0), { wrapper });
  expect(result.current).toMatchObject({ derniersParisChargement: false, derniersParisErreur: true });
  await act(async () => onlineManager.setOnline(true));
  await waitFor(() => expect(result.current.derniersParis).toMatchObject([{ id: 'b1' }]));
  expect(result.current.derniersParisErreur).toBe(false);
});
