import { act, renderHook, waitFor } from '@testing-library/react-native';
import { memberOf, newClient } from '#/core/session/testMember';
import { partagerLeGain } from '#/features/event-detail/page/result';
import type { Event } from '#/features/events/event';
import { getEventOutcomes } from '#/features/events/eventOutcomes';
import { answers, event } from '#/features/events/testServer';
import { shared } from '#/platform/share/fake';
import { useMesParis } from './useMesParis';
import { usePronostic } from './usePronostic';

test.each<[string, object[]]>([
  ['', []],
  [
    ', though another was called off before',
    [{ id: 'b0', eventId: 'e1', issue: 'B', amount: 100, status: 'CANCELLED' }],
  ],
])('a stake stays on the page between the result and its payment%s', async (_case, before) => {
  const bet = { id: 'b1', eventId: 'e1', issue: 'A', amount: 500 };
  let isPaid = false;
  answers.set('/bets', ({ status }) => {
    const isOpen = String(status).includes('PENDING');
    const mine = isOpen === isPaid ? [] : [{ ...bet, status: isOpen ? 'MATCHED' : 'WON' }];
    return { data: isOpen ? mine : [...before, ...mine] };
  });
  const client = newClient();
  const resolved = event('e1', { status: 'RESOLVED', winningIssue: 'A' });
  const { result } = await renderHook(() => useMesParis(resolved), { wrapper: memberOf(client) });
  await act(() => new Promise((done) => setTimeout(done, 50)));
  expect(result.current).toMatchObject({ position: { mise: 500 }, paris: [{ id: 'b1' }], resultat: null });

  isPaid = true;
  await client.invalidateQueries();
  await waitFor(() =>
    expect(result.current).toMatchObject({ position: null, issueTenue: 'A', resultat: { type: 'gagne' } }),
  );
});

test('a side that was left before the result is none after it', async () => {
  answers.set('/bets', ({ status }) => ({
    data: String(status).includes('PENDING')
      ? []
      : [{ id: 'b1', eventId: 'e1', issue: 'A', amount: 500, status: 'CANCELLED' }],
  }));
  const { result } = await renderHook(() => useMesParis(event('e1', { status: 'RESOLVED' })), {
    wrapper: memberOf(newClient()),
  });
  await waitFor(() => expect(result.current).toMatchObject({ issueTenue: null, resultat: { type: 'rendu' } }));
});

const sides = (winner?: string) =>
  ['A', 'B'].map((code) => ({ id: code, code, label: code, isWinner: code === winner }));

test.each<[string, Partial<Event>, object]>([
  ['waits for somebody to say who won', { outcomes: sides() }, { type: 'fait' }],
  ['is right by the outcomes alone', { outcomes: sides('A') }, { type: 'resolu', juste: true }],
  ['is wrong', { winningIssue: 'B' }, { type: 'resolu', juste: false }],
])('a prediction on an event that has ended %s', async (_case, fields, expected) => {
  answers.set('/events/e1/predictions/sentiment', () => ({ userPrediction: 'A' }));
  const ended = event('e1', { status: 'RESOLVED', ...fields });
  const outcomes = getEventOutcomes(ended) ?? [];
  const { result } = await renderHook(() => usePronostic(ended, outcomes, false), { wrapper: memberOf(newClient()) });
  await waitFor(() => expect(result.current.etat).toMatchObject(expected));
});

test.each([
  ['with its amount', 95_000, /Gains: 950 ZUV/],
  ['whose amount nobody knows yet', undefined, /^(?!.*Gains)/s],
])('others are told of a win %s', (_case, winAmount, told) => {
  partagerLeGain(event('e1'), [{ id: 'b1', issue: 'A', amount: 50_000, status: 'WON', winAmount }]);
  expect(shared.pop()?.message).toMatch(told);
});
