import { fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { queryKeys } from '#/core/cache/queryKeys';
import { newClient } from '#/core/session/testMember';
import { FournisseurConversationV2 } from '#/features/chat/bubbles/ConversationV2';
import { BulleKlash } from '#/features/chat/cards/BulleKlash';
import { KlashDuFil } from '#/features/feed/cards/betting/KlashDuFil';
import type { Klash } from '#/features/wall/klash';
import { useWallBet } from '#/features/wall/queries/wallQueries';
import { unKlash } from '#/features/wall/sampleKlash';
import { answers, showOnWall } from '#/features/wall/testWall';
import { CarteKlashDuMur } from './CarteKlashDuMur';
import { prechargerKlashs } from './prechargerKlashs';

test.each([
  { v2: true, role: 'link' },
  { v2: false, role: 'button' },
] as const)('a shared klash opens, gives its menu and offers no take (new look: $v2)', async ({ v2, role }) => {
  const [onOpen, onLongPress] = [jest.fn(), jest.fn()];
  await showOnWall(
    <FournisseurConversationV2 actif={v2}>
      <BulleKlash isOwn={false} message={{ wallBet: unKlash(), content: 'Regarde' }} {...{ onOpen, onLongPress }} />
    </FournisseurConversationV2>,
  );
  expect(screen.queryByText('Relever')).toBeNull();
  await fireEvent.press(screen.getByRole(role, { name: /awa.*Oui/ }));
  await fireEvent(screen.getByRole(role, { name: /awa.*Oui/ }), 'longPress');
  expect(onOpen.mock.calls).toEqual([['k1']]);
  expect(onLongPress).toHaveBeenCalledTimes(1);
});

test('a klash that came as a summary is read by its id, and shows no stake that it was not told', async () => {
  const onOpen = jest.fn();
  const wallBet = { id: 'k1', status: 'OPEN', remaining: 100_000, event: { title: 'La finale' } } as Klash;
  await showOnWall(<BulleKlash isOwn={false} message={{ wallBet }} onOpen={onOpen} />);
  expect(screen.queryByText(/ZUV/)).toBeNull();
  await fireEvent.press(screen.getByRole('link', { name: 'La finale' }));
  expect(onOpen.mock.calls).toEqual([['k1']]);

  answers.set('GET /wall/k1', [{ body: unKlash() }]);
  await showOnWall(<BulleKlash isOwn={false} message={{ wallBet }} onOpen={onOpen} />);
  expect(screen.getByText('Valbrume gagne la finale ?')).toBeTruthy();
});

test.each([
  { code: 7 },
  { poster: { id: 'awa', displayName: {}, avatarUrl: 3 } },
  { event: { issueA: 'Oui', issueB: {} } },
])('a klash served with %j is still drawn, and the list around it', async (garbled) => {
  await showOnWall(<CarteKlashDuMur klash={{ ...unKlash(), ...garbled } as unknown as Klash} maintenant={0} />);
  expect(screen.getByText('Valbrume gagne la finale ?')).toBeTruthy();
});

function Page() {
  useWallBet('k1');
  return null;
}

test('of a klash that was taken down, a card tells what its page has read', async () => {
  const taken = { amount: 200_000, createdAt: '2026-09-13T08:00:00Z', user: null };
  answers.set('GET /wall/k1', [{ body: unKlash({ status: 'CANCELLED', remaining: 0, acceptances: [taken] }) }]);
  await showOnWall(
    <>
      <Page />
      <KlashDuFil duMur klash={unKlash()} maintenant={0} onOuvrir={jest.fn()} onRelever={jest.fn()} peutRelever />
    </>,
  );
  expect(screen.getByText(/^2.000$/)).toBeOnTheScreen();
});

test("the next four klashs are warmed, each photo once, and not the member's own skin", () => {
  const prefetch = jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  const client = newClient();
  const klashs = ['a', 'a', 'me', 'b', 'c'].map((id) =>
    unKlash({ eventImageUrl: `https://cdn.example/${id}.png`, poster: { ...unKlash().poster, id } }),
  );
  prechargerKlashs(client, klashs, 'me');
  prechargerKlashs(client, klashs, 'me');
  expect(prefetch.mock.calls).toEqual([[['a', 'me', 'b'].map((id) => `https://cdn.example/${id}.png`), 'disk']]);
  const asked = client.getQueryCache().getAll();
  expect(asked.map(({ queryKey }) => queryKey)).toEqual(['a', 'b'].map(queryKeys.shop.equipmentDe));
});
