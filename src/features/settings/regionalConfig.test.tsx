import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, waitFor } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { formatAmountCentimes, reinitialiserTauxServis } from '#/core/format/currency';
import { AuthContext, type AuthContextValue } from '#/features/auth/useAuth';
import { TauxDeChangeServis } from './regionalConfig';

let demandes: string[];
let reponse: unknown;

answerRequests(({ url = '' }) => {
  demandes.push(url);
  return reponse ? { body: reponse } : { status: 404 };
});

const montrer = (isAuthenticated: boolean) =>
  render(
    <AuthContext value={{ isAuthenticated } as AuthContextValue}>
      <QueryClientProvider client={new QueryClient()}>
        <TauxDeChangeServis />
      </QueryClientProvider>
    </AuthContext>,
  );

beforeEach(() => {
  demandes = [];
  reinitialiserTauxServis();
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
