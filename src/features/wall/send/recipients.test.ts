import type { Conversation } from '#/features/chat/conversations/conversation';
import { basculerDestinataire, cleDestinataire, type Destinataire, listerDestinataires } from './recipients';

const jour = (n: number) => `2026-09-0${n}T12:00:00Z`;
const avec = (id: string, n: number) =>
  ({ id, participants: [{ id: 'me' }, { id, username: id }], updatedAt: jour(n) }) as Conversation;
const conversations = [avec('awa', 1), avec('me', 9), avec('zoe', 2)];
const ligues = [{ id: 'l1', name: 'Café du coin', updatedAt: jour(2) }];

test.each([
  ['', [], ['discussion:zoe', 'groupe:l1', 'discussion:awa']],
  ['Cafe ', [], ['groupe:l1']],
  ['cafe', ['discussion:awa'], ['groupe:l1', 'discussion:awa']],
])('searching %j with %j chosen', (recherche, choisis, listes) => {
  expect(listerDestinataires(conversations, ligues, 'me', recherche, new Set(choisis)).map(cleDestinataire)).toEqual(
    listes,
  );
});

test('an eleventh chat can be chosen only in the place of another', () => {
  const un = (id: string): Destinataire => ({ genre: 'discussion', id, nom: id, avatarUrl: null });
  const apres = (ticks: string) =>
    [...ticks]
      .map(un)
      .reduce<readonly Destinataire[]>(basculerDestinataire, [])
      .map(({ id }) => id)
      .join('');
  expect(apres('abcdefghijk')).toBe('abcdefghij');
  expect(apres('abcdefghijkck')).toBe('abdefghijk');
});
