import type { Message } from '#/features/chat/messages/message';
import { mediasDesMessages } from './mediasDesMessages';

test('the pictures of a chat, newest first, with who sent them', () => {
  const messages = [
    { id: 'undated', type: 'IMAGE', imageUrl: 'a' },
    { id: 'mine', type: 'IMAGE', imageUrl: 'b', senderId: 'me', createdAt: '2026-01-01' },
    { id: 'text', type: 'TEXT', imageUrl: 'c' },
    { id: 'empty', type: 'IMAGE', imageUrl: '' },
    { id: 'theirs', type: 'IMAGE', imageUrl: 'd', senderUsername: 'ana', createdAt: '2026-01-02' },
  ] as Message[];
  expect(mediasDesMessages(messages, 'me', 'You', 'friend')).toMatchObject([
    { id: 'theirs', auteur: 'ana' },
    { id: 'mine', auteur: 'You' },
    { id: 'undated', auteur: 'friend' },
  ]);
});
