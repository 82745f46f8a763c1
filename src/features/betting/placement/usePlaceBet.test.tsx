import { act, renderHook } from '@testing-library/react-native';
import { queryKeys } from '#/core/cache/queryKeys';
import { memberOf, newClient } from '#/core/session/testMember';
import { type ToastMessage, toast } from '#/core/toast';
import { useCancelBet } from '#/features/betting/cancellation/useCancelBet';
import type { Bet } from '#/features/betting/rules/bet';
import { answers, askedOf, event } from '#/features/events/testServer';
import { setNetwork } from '#/platform/reachability/fake';
import { usePlaceBet } from './usePlaceBet';

const toasts: ToastMessage[] = [];
toast.subscribe((message) => toasts.push(message));

const steps = { onClose: jest.fn(), onResultat: jest.fn(), onMiseTropPetite: jest.fn(), onBetPlaced: jest.fn() };

async function open() {
  const client = newClient();
  client.setDefaultOptions({ mutations: { gcTime: Number.POSITIVE_INFINITY } });
  client.setQueryData<Bet[]>(queryKeys.bets.all, []);
  const { result } = await renderHook(
    () => ({
      placement: usePlaceBet({ event: event('e1'), visible: true, ...steps }),
      cancellation: useCancelBet('e1', steps.onClose),
    }),
    { wrapper: memberOf(client) },
  );
  const place = () => act(() => result.current.placement.placer({ issue: 'A', amount: 100_000, pool: 'auto' }));
  return { client, result, place };
}

beforeEach(() => {
  answers.clear();
  toasts.length = 0;
  for (const step of Object.values(steps)) step.mockClear();
});

test('a bet is placed, shown and cancelled from one sheet', async () => {
  const { client, result, place } = await open();
  answers
    .set('/bets/cascade', () => ({ betId: 'b1', totalQueued: 100_000 }))
    .set('/bets/b1/cancel', () => ({ newBalance: 900_000, refundedAmount: 100_000 }));
  await place();
  expect(result.current.placement).toMatchObject({ enCours: false, resultat: { type: 'enAttente', betId: 'b1' } });
  expect(client.getQueryData<Bet[]>(queryKeys.bets.all)?.[0]?.id).toBe('b1');
  expect(steps.onBetPlaced).toHaveBeenCalledWith('A', 100_000);

  await act(() => result.current.cancellation.annuler('b1'));
  expect(client.getQueryData(queryKeys.user.balance)).toBe(900_000);
  expect([toasts.length, steps.onClose.mock.calls.length]).toEqual([1, 1]);
});

test('a refusal stays in the sheet; offline, nothing leaves', async () => {
  const { result, place } = await open();
  answers.set('/bets/b1/cancel', () => 409);
  await act(() => result.current.cancellation.annuler('b1'));
  expect(result.current.cancellation).toMatchObject({ enCours: false, refus: expect.any(String) });
  expect(steps.onClose).not.toHaveBeenCalled();

  await act(async () => setNetwork({ isConnected: false }));
  const sent = askedOf('/bets/cascade').length;
  await place();
  expect(result.current.placement.resultat).toMatchObject({ type: 'refus', raison: 'horsLigne' });
  await act(() => result.current.cancellation.annuler('b1'));
  expect(result.current.cancellation.refus).toBe('Il faut une connexion pour annuler un pari.');
  expect(askedOf('/bets/cascade')).toHaveLength(sent);
});
