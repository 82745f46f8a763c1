import { answerRequests } from '#/core/api/testAnswers';
import { createStore } from '#/core/createStore';
import type { EventChatMessage } from './eventChatMessage';
import { enAttenteDe, enAttenteParEvenement } from './pendingMessages';
import { envoiRefuse, suivreEnvoi } from './suivreEnvoi';

const message = (id: string): EventChatMessage => ({
  id,
  content: 'Oui',
  type: 'TEXT',
  user: { id: 'me', username: 'noor' },
  userIssue: null,
  reactions: [],
  replyTo: null,
  createdAt: new Date().toISOString(),
});

const store = createStore<{ messages: readonly EventChatMessage[] }>({ messages: [] });
const push = (id: string) => store.set({ messages: [...store.read().messages, message(id)] });
const fusionner = jest.fn();
const unsent = () => enAttenteDe('e1').map(({ id }) => id);

beforeEach(() => {
  jest.useFakeTimers();
  store.reset();
  enAttenteParEvenement.reset();
});

test('of two messages alike, the one that never comes back waits to be sent again', async () => {
  let history = 'cut' as 'cut' | { body: unknown };
  answerRequests(() => history);
  push('earlier');
  for (const id of ['first', 'second']) suivreEnvoi({ store, fusionner }, 'e1', message(id));
  push('stored');
  // Taken back at once, it has been there all the same.
  store.set({ messages: [] });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(unsent()).toEqual([]);
  history = { body: { messages: [message('earlier'), message('stored')] } };
  await jest.advanceTimersByTimeAsync(6000);
  expect(unsent()).toEqual(['second']);
});

test('one that is in the history, or was refused, is not offered again', async () => {
  answerRequests(() => ({ body: [message('unheard')] }));
  suivreEnvoi({ store, fusionner }, 'e1', message('first'));
  suivreEnvoi({ store, fusionner }, 'e1', message('second'));
  envoiRefuse('e1');
  await jest.advanceTimersByTimeAsync(20_000);
  expect(unsent()).toEqual([]);
});
