import { answers } from '#/features/events/testServer';
import { getEventChatMessages } from './eventChatApi';

test('a broken message of the history is left out, and missing reactions are none', async () => {
  const said = { id: 'm1', content: 'But', user: { id: 'u1', username: 'awa' } };
  answers.set('/events/e1/chat/messages', () => ({ messages: [{}, null, { id: 'm0' }, said] }));
  expect(await getEventChatMessages('e1')).toEqual([{ ...said, reactions: [] }]);
});
