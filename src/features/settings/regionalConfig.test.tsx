import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, waitFor } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { formatAmountCentimes, reinitialiserTauxServis } from '#/core/format/currency';
import { MEMBER_KEYS } from '#/core/session/memberKeys';
import { newClient } from '#/core/session/testMember';
import { AuthContext, type AuthContextValue } from '#/features/auth/useAuth';
import { stored } from '#/platform/keyValue/fake';
import { setNetwork } from '#/platform/reachability/fake';
import { TauxDeChangeServis } from './regionalConfig';

let demandes: string[];
let reponse: unknown;

answerRequests(({ method, url = '', data }) => {
  demandes.push(method === 'get' ? url : `${url} ${data}`);
  return reponse ? { body: reponse } : { status: 404 };
});

const montrer = (isAuthenticated: boolean, client = newClient()) =>
  render(
    <AuthContext value={{ isAuthenticated } as AuthContextValue}>
      <QueryClientProvider client={client}>
        <TauxDeChangeServis />
      </QueryClientProvider>
    </AuthContext>,
  );

beforeEach(() => {
  demandes = [];
  reinitialiserTauxServis();
  stored.set(MEMBER_KEYS.toldLanguage, 'fr');
});

test('amounts follow the rates that the server gives a member', async () => {
  reponse = { currencies: [{ code: 'XOF', exchangeRate: 2, symbol: 'CFA' }] };
  await montrer(true);
  await waitFor(() => expect(formatAmountCentimes(500, 'XOF')).toBe('10'));
});

test('a visitor asks for none', async () => {
  await montrer(false);
  expect(demandes).toEqual([]);
});

test('a language that was changed offline is told once there is a connection, and what the server wrote is read again', async () => {
  jest.useFakeTimers();
  stored.set(MEMBER_KEYS.toldLanguage, 'en');
  setNetwork({ isConnected: false });
  const client = newClient();
  client.setQueryData(['feed'], []);
  await montrer(true, client);
  const told = () => demandes.filter((one) => one.startsWith('/regional/preferences'));
  expect(told()).toEqual([]);
  await act(async () => setNetwork({ isConnected: true }));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(client.getQueryState(['feed'])?.isInvalidated).toBe(true);
  expect([told(), stored.get(MEMBER_KEYS.toldLanguage)]).toEqual([['/regional/preferences {"locale":"fr"}'], 'fr']);
});
