import { readMessage } from './readMessage';

test('what a message has of the wrong kind is left out, and the rest stays', () => {
  const served = {
    id: 'm1',
    senderId: 'awa',
    content: 'Salut',
    imageUrl: 12,
    sender: { id: 'awa', username: {} },
    replyTo: { id: 'm0', senderUsername: [], content: 'Et toi ?' },
    reactions: { '🔥': ['malo'], '💀': 3 },
    challenge: { id: 'd1', fromUser: { username: 5 } },
    statusSnapshot: 'TEXT',
  };
  expect(readMessage(served)).toMatchObject({
    content: 'Salut',
    imageUrl: undefined,
    sender: { id: 'awa', username: undefined },
    replyTo: { senderUsername: undefined, content: 'Et toi ?' },
    reactions: { '🔥': ['malo'] },
    challenge: { fromUser: { username: '' } },
    statusSnapshot: null,
  });
  expect(readMessage(served)?.reactions).not.toHaveProperty('💀');
});
