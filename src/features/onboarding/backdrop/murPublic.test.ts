import { serveTheClient } from '#/core/api/testServer';
import { chargerMurPublic } from './murPublic';

const server = serveTheClient();

const event = (id: string) => ({ id, title: `Titre ${id}`, outcomes: [] });
const message = (content: unknown, username: unknown = 'awa') => ({ id: String(content), content, user: { username } });

test('a chat that is empty or cut off is left out, and the events stay', async () => {
  const chats = new Map<string, unknown[]>([
    ['a', [message('  '), message('  Je double  '), message('Non', 7), message('Oui'), message('Trop')]],
    ['c/../x', []],
  ]);
  server.answer = ({ route }) => {
    if (route.startsWith('GET /events/public?')) {
      return { status: 200, body: { data: [event('a'), { id: 'sans titre' }, event('b'), event('c/../x')] } };
    }
    const id = decodeURIComponent(route.split('/')[2] ?? '');
    return chats.has(id) ? { status: 200, body: chats.get(id) } : 'cut';
  };
  const { evenements, directs } = await chargerMurPublic();
  expect(evenements.map(({ id }) => id)).toEqual(['a', 'b', 'c/../x']);
  expect(directs).toEqual([
    {
      evenementId: 'a',
      titre: 'Titre a',
      messages: [
        { id: '  Je double  ', auteur: 'awa', texte: 'Je double' },
        { id: 'Oui', auteur: 'awa', texte: 'Oui' },
      ],
    },
  ]);
});
