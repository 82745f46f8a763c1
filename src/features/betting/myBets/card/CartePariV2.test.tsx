import { render, screen, userEvent } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import type { Bet } from '#/features/betting/rules/bet';
import { CartePariV2 } from './CartePariV2';

const RESULT = '2026-05-01T12:00:00.000Z';
const event = { id: 'e1', title: 'La France gagne la finale ?', issueA: 'Oui', issueB: 'Non' };
const lost: Bet = { id: 'b1', event, issue: 'B', amount: 200_000, status: 'LOST', resolvedAt: RESULT };

test('a lost bet is opened, and questioned for as long as that is possible', async () => {
  const [onOuvrir, onContester] = [jest.fn(), jest.fn()];
  const card = (hours: number) => (
    <CartePariV2
      bet={lost}
      maintenant={Date.parse(RESULT) + hours * 3_600_000}
      onContester={onContester}
      onOuvrir={onOuvrir}
    />
  );
  const { rerender } = await render(card(1), { wrapper: ThemeProvider });
  expect(screen.getByText(/−2 000 ZUV/)).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('button', { name: /^La France gagne la finale.*Ton camp : Non/ }));
  await userEvent.press(screen.getByRole('button', { name: 'Contester le résultat' }));
  expect([onOuvrir.mock.calls, onContester.mock.calls]).toEqual([[[lost]], [[lost]]]);
  await rerender(card(2));
  expect(screen.queryByText('Contester')).toBeNull();
});

const CLOSING = { closesAt: RESULT };

test.each<[string, Bet['event'], minutes: number, offered: boolean]>([
  ['that takes bets', { ...event, ...CLOSING }, -1, true],
  ['past its deadline', { ...event, ...CLOSING }, 1, false],
  ['that was closed before', { ...event, ...CLOSING, status: 'CLOSED' }, -1, false],
  ['with three outcomes', { ...event, outcomeCount: 3 }, -1, false],
])('a friend can be challenged on a waiting bet of an event %s', async (_case, event, minutes, offered) => {
  const rien = () => {};
  const actions = { onContester: rien, onDefier: rien, onOuvrir: rien };
  const maintenant = Date.parse(RESULT) + minutes * 60_000;
  await render(<CartePariV2 {...actions} bet={{ ...lost, event, status: 'PENDING' }} maintenant={maintenant} />, {
    wrapper: ThemeProvider,
  });
  expect(screen.queryAllByText('Défier un ami')).toHaveLength(offered ? 1 : 0);
});

test.each<[string, Partial<Bet>, RegExp]>([
  ['waits for somebody', { status: 'PENDING' }, /Personne pour l'instant/],
  ['came back without having met anybody', { status: 'CANCELLED' }, /Sans adversaire/],
  ['met two', { status: 'MATCHED', opponents: [{ id: 'a', username: 'awa' }, { id: 'm' }] }, /awa et 1 autre/],
])('who stands against a bet that %s', async (_case, fields, expected) => {
  const rien = () => {};
  await render(<CartePariV2 bet={{ ...lost, ...fields }} maintenant={0} onContester={rien} onOuvrir={rien} />, {
    wrapper: ThemeProvider,
  });
  expect(screen.getByText(expected)).toBeOnTheScreen();
});
