import { render, screen, userEvent } from '@testing-library/react-native';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import type { Event } from '#/features/events/event';
import { CarteListe, type CarteListeProps, formeDe } from './CarteListe';

const now = Date.parse('2026-06-01T12:00:00Z');
const inHours = (hours: number) => new Date(now + hours * 3_600_000).toISOString();
const staked = (...amounts: number[]) => ({
  byOutcome: amounts.map((totalAmount, index) => ({ code: 'ABCDE'[index] ?? '', totalAmount })),
});
const event = (fields: Partial<Event> = {}): Event => ({
  id: 'e',
  title: 'Qui gagne ?',
  status: 'OPEN',
  thematic: 'SPORT',
  issueA: 'Oui',
  issueB: 'Non',
  ...fields,
});
const outcomes = (count: number) =>
  [...'ABCDE'].slice(0, count).map((code) => ({ id: code, code, label: `Ville ${code}` }));

const handlers = { onOuvrir: jest.fn(), onParier: jest.fn() };
const card = (fields: Partial<Event>, props: Partial<CarteListeProps> = {}) => (
  <CarteListe event={event(fields)} maintenant={now} {...handlers} {...props} />
);
const show = (...given: Parameters<typeof card>) => render(card(...given), { wrapper: ThemeProvider });
const plain = (text: unknown) => String(text).replace(/[\u00A0\u202F]/g, ' ');
const heard = () => screen.getAllByRole('button').map(({ props }) => plain(props.accessibilityLabel));

test.each<[string, Partial<Event>, Partial<CarteListeProps>, string]>([
  ['resolved', { status: 'RESOLVED' }, { disposition: 'categorie' }, 'fermee'],
  ['in its pool phase', { inPoolPhase: true }, { rang: 0 }, 'fermee'],
  ['past its deadline', { closesAt: inHours(0) }, {}, 'fermee'],
  ['of a category', {}, { disposition: 'categorie' }, 'categorie'],
  ['closing within the day', { closesAt: inHours(23.9) }, {}, 'developpee'],
  ['closing tomorrow', { closesAt: inHours(25) }, {}, 'ouverte'],
  ['without a deadline', {}, {}, 'ouverte'],
  ['third of the day', { closesAt: inHours(99) }, { rang: 2 }, 'developpee'],
  ['fourth of the day', { closesAt: inHours(99) }, { rang: 3 }, 'ouverte'],
  ['with three outcomes', { outcomes: outcomes(3) }, {}, 'developpee'],
])('an event %s', (_case, fields, props, expected) => {
  expect(formeDe({ event: event(fields), maintenant: now, ...props })).toBe(expected);
});

test('each form tells the ear what the eye sees', async () => {
  const { rerender } = await show({ status: 'CLOSED' });
  expect(heard()).toEqual(['Qui gagne ? Paris fermés']);
  expect(screen.getByText('Fermé')).toBeOnTheScreen();
  await rerender(card({ stats: staked(30_000, 10_000), closesAt: inHours(48) }));
  expect(heard()).toEqual(['Qui gagne ? Oui en tête, 75 % des mises. Sport, Ferme dans 2 jours, 400 ZUV']);
  await rerender(card({}, { disposition: 'categorie' }));
  expect(heard()[0]).toBe("Qui gagne ? Personne n'a misé");
});

test.each<[string, Partial<Event>, RegExp, RegExp]>([
  ['a short leader stands under its share', { stats: staked(3, 1) }, /^Oui$/, /En tête/],
  [
    'a long one on a line of its own',
    { issueA: 'Elle monte', stats: staked(3, 1) },
    /^En tête : Elle monte$/,
    /^Elle monte$/,
  ],
  ['nobody leads', { issueA: 'Elle monte', stats: staked(2, 2) }, /^Égalité$/, /En tête/],
  ['nobody has bet', {}, /^Aucun pari$/, /%/],
])('the share of a row: %s', async (_case, fields, shown, absent) => {
  await show(fields);
  const texts = screen.getAllByText(/./).map(({ children }) => plain(children.join('')));
  expect(texts.some((text) => shown.test(text))).toBe(true);
  expect(texts.some((text) => absent.test(text))).toBe(false);
});

test('outcomes keep their place while their shares move, and are chosen anew when the list changes', async () => {
  const { rerender } = await show({ outcomes: outcomes(4), stats: staked(40, 30, 20, 10) });
  const places = () => screen.getAllByTestId(/^parier-/).map(({ props }) => props.testID);
  expect(places()).toEqual(['parier-A', 'parier-B']);
  await rerender(card({ outcomes: outcomes(4), stats: staked(10, 20, 30, 40) }));
  expect(places()).toEqual(['parier-A', 'parier-B']);
  await rerender(card({ outcomes: outcomes(5), stats: staked(10, 20, 30, 40, 0) }));
  expect(places()).toEqual(['parier-D', 'parier-C']);
  await userEvent.press(screen.getByTestId('parier-C'));
  expect(handlers.onParier).toHaveBeenCalledWith(expect.objectContaining({ id: 'e' }), 'C');
});

test('who has bet, or how many do today', async () => {
  const soon = {
    closesAt: inHours(5),
    recentBettors: [
      { id: '1', username: '' },
      { id: '2', username: 'Awa' },
    ],
  };
  const { rerender } = await show({ ...soon, stats: { uniqueBettors: 5 } });
  const line = () => screen.getAllByText(/parié|paris aujourd/).map(({ children }) => children.at(-1));
  expect(line()).toEqual([' et 4 autres ont parié']);
  await rerender(card({ ...soon, stats: { uniqueBettors: 1 } }, { rang: 0 }));
  expect(line()).toEqual([' a parié']);
  await rerender(card(soon, { rang: 0, parisDuJour: 12 }));
  expect(line()).toEqual([" · 12 paris aujourd'hui"]);
});
