import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Klash } from '#/features/wall/klash';
import { fermerKlashSurPlace } from '#/features/wall/queries/wallCache';
import { unKlash } from '#/features/wall/sampleKlash';
import { answers, press, rest, settle, showOnWall, toasts } from '#/features/wall/testWall';
import { i18n } from '#/i18n/i18n';
import { setAppPhase } from '#/platform/appState/fake';
import { clipboard, copied } from '#/platform/clipboard/fake';
import { WallTabContent } from './WallTabContent';

const EVENT = { id: 'e1', title: 'La finale ?', issueA: 'Oui', issueB: 'Non' };
const MASKED = { id: null, displayName: 'Anonyme #000001', username: null, avatarUrl: null };
const serve = (...items: Klash[]) => answers.set('GET /events/e1/wall', [{ body: { items, total: items.length } }]);
const open = (rights = {}) => showOnWall(<WallTabContent event={EVENT} maintenant={0} onRelever={() => {}} />, rights);
const button = () => screen.queryByRole('button', { name: /Relever|Partager/ });

test.each([
  { klash: {}, rights: {}, offers: 'Relever' },
  // Too little for a take: the sheet says so.
  { klash: { remaining: 50_000 }, rights: {}, offers: 'Relever' },
  { klash: { isOwn: true }, rights: {}, offers: 'Partager' },
  { klash: {}, rights: { wall_accept: false }, offers: null },
  { klash: {}, rights: { wall_accept: 'true' }, offers: null },
  { klash: { isOwn: true }, rights: { wall_share: false }, offers: null },
  { klash: { remaining: 0 }, rights: {}, offers: null },
  { klash: { status: 'CANCELLED' }, rights: {}, offers: null },
] as const)('$klash with $rights offers $offers', async ({ klash, rights, offers }) => {
  serve(unKlash(klash));
  await open(rights);
  expect(screen.getByTestId('mur-liste')).toBeOnTheScreen();
  if (offers) expect(button()).toHaveTextContent(offers);
  else expect(button()).toBeNull();
  expect(screen.queryByTestId('mur-lecture-seule') !== null).toBe('wall_accept' in rights);
});

test('an anonymous klash shows no taunt, and a side without a name gets that of the event', async () => {
  serve(unKlash({ isAnonymous: true, poster: MASKED, taunt: "C'est awa", outcomeLabel: ' ' }));
  await open();
  expect(screen.queryByText(/awa/)).toBeNull();
  expect(screen.getByRole('link')).toHaveAccessibleName(/Anonyme #000001, sur Oui/);
});

test('a klash that others took stays, frozen and no longer counted, until the app comes back', async () => {
  serve(unKlash(), unKlash({ id: 'k2', isOwn: true }));
  const { client } = await open({ wall_share: false });
  await act(async () => fermerKlashSurPlace(client, { id: 'k1' }));
  await settle();
  expect(screen.getAllByRole('link')).toHaveLength(2);
  expect(button()).toBeNull();
  expect(screen.getByTestId('mur-compte')).toHaveTextContent('1 klash ouvert');

  serve();
  setAppPhase('active');
  await rest();
  expect(screen.getByText(i18n.t('wall.emptyEventBody'))).toBeOnTheScreen();
});

test('the poster of an anonymous klash is warned before sharing, and may try a failed copy again', async () => {
  serve(unKlash({ isOwn: true, isAnonymous: true, poster: MASKED }));
  await open();
  await fireEvent.press(screen.getByRole('button', { name: /^Partager/ }));
  await rest();
  expect(screen.getByTestId('partage-klash-avertissement-anonyme')).toBeOnTheScreen();
  jest.spyOn(clipboard, 'write').mockRejectedValueOnce(new Error('Refused'));
  await press('partage-klash-lien');
  await press('partage-klash-lien');
  await rest();
  expect(copied.text).toMatch(/\/wall\/k1$/);
  expect(toasts).toEqual([i18n.t('wall.shareLinkCopyFailed'), i18n.t('wall.shareLinkCopied')]);
});
