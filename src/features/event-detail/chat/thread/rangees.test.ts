import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';
import { rangeesDuFil } from './rangees';

const said = (
  id: string,
  user: string,
  createdAt: string,
  fields: Partial<EventChatMessage> = {},
): EventChatMessage => ({
  id,
  content: id,
  type: 'TEXT',
  user: { id: user, username: user },
  userIssue: null,
  reactions: [],
  replyTo: null,
  createdAt: new Date(createdAt).toISOString(),
  ...fields,
});
const bet = (id: string) =>
  said(id, 'SYSTEM', '2026-05-02 00:12', { type: 'SYSTEM', _tickerData: { username: id, issue: 'A' } });

test('days begin once, runs hold what one member says at a time, a shower of bets is one line', () => {
  const rows = rangeesDuFil(
    [
      said('a', 'awa', '2026-05-01 23:50'),
      said('b', 'awa', '2026-05-01 23:54'),
      said('c', 'awa', '2026-05-01 23:59'),
      said('d', 'awa', '2026-05-02 00:01'),
      bet('one'),
      bet('two'),
      said('e', 'malo', '2026-05-02 00:13', { replyTo: { id: 'd', content: 'd' } }),
    ],
    (iso) => new Date(iso).toLocaleDateString('fr-FR', { day: 'numeric', month: 'short' }),
  );
  const told = rows.map(({ message, jour, debutDeRafale, finDeRafale }) =>
    [jour, debutDeRafale && '(', message.id, finDeRafale && ')'].filter(Boolean).join(''),
  );
  expect(rows.at(-1)?.pseudoCite).toBe('awa');
  expect(told).toEqual(['1 mai(a', 'b)', '(c)', '2 mai(d)', '(two)', '(e)']);
});
