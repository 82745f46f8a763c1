import { answers } from '#/features/events/testServer';
import { getEventChatMessages } from './eventChatApi';

test('a broken message of the history is left out, and of the others what can be read is kept', async () => {
  const said = { id: 'm1', content: 'But', user: { id: 'u1', username: 'awa' } };
  const garbled = { ...said, id: 'm2', content: {}, userIssue: 3, reactions: [null, { emoji: {} }], replyTo: 'm1' };
  answers.set('/events/e1/chat/messages', () => ({ messages: [{}, null, { id: 'm0' }, said, garbled] }));
  expect(await getEventChatMessages('e1')).toMatchObject([
    { ...said, reactions: [] },
    { id: 'm2', content: null, userIssue: null, reactions: [], replyTo: null },
  ]);
});
