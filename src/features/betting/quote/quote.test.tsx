import { act, render, renderHook, screen } from '@testing-library/react-native';
import { memberOf, newClient } from '#/core/session/testMember';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { answers, askedOf } from '#/features/events/testServer';
import '#/i18n/i18n';
import { EstimationCard } from './EstimationCard';
import { selectEstimation } from './estimate';
import { DELAI_DEVIS_MS, useBetQuote } from './useBetQuote';

test('a stake is quoted once it rests; older figures never stand for it', async () => {
  jest.useFakeTimers();
  answers.set('/events/e1/bet-quote', ({ amount }) => ({
    amount,
    quote: { kind: 'PROJECTED_EVEN_MONEY', grossPot: 2, commission: 1, netProfit: Number(amount) },
  }));
  const stake = { eventId: 'e1', issue: 'A', tauxLocal: 0.05, modeleLocalApplicable: false, actif: true };
  const { result, rerender } = await renderHook((miseCentimes: number) => useBetQuote({ ...stake, miseCentimes }), {
    wrapper: memberOf(newClient()),
    initialProps: 0,
  });
  await rerender(100_000);
  await act(() => jest.advanceTimersByTimeAsync(DELAI_DEVIS_MS - 1));
  await rerender(200_000);
  expect(result.current).toMatchObject({ source: 'aucune', enVol: true });
  for (const wait of [DELAI_DEVIS_MS, 50, 50]) await act(() => jest.advanceTimersByTimeAsync(wait));
  expect(askedOf('/events/e1/bet-quote')).toEqual([{ outcome: 'A', amount: 200_000 }]);
  expect(result.current).toMatchObject({ source: 'serveur', net: 200_000, enVol: false });
  await rerender(300_000);
  expect(result.current).toMatchObject({ source: 'aucune', enVol: true });
  jest.useRealTimers();
});

const textsOf = (id: string) => screen.getByTestId(id).children.length;

test('the card shows what a win brings, or dashes and the reason', async () => {
  const { rerender } = await render(<EstimationCard amount={100_000} commissionNote="sur le gain" />, {
    wrapper: ThemeProvider,
  });
  expect(screen.getByText('Commission (5 %) sur le gain')).toBeTruthy();
  expect(screen.getByText('+900 ZUV')).toBeTruthy();
  const closed = { amount: 1, quote: { reason: 'EVENT_NOT_OPEN' } };
  await rerender(<EstimationCard amount={1} estimation={selectEstimation(closed, 1, 0.05, true)} />);
  expect(screen.getAllByText('—')).toHaveLength(3);
  expect(textsOf('estimation-motif')).toBe(1);
  await rerender(<EstimationCard amount={1} animated estimation={selectEstimation(undefined, 100_000, 0.055, true)} />);
  expect(screen.getByText('Commission (6 %)')).toBeTruthy();
  expect(screen.getByTestId('estimation-net-live')).toHaveTextContent('+890 ZUV');
});
