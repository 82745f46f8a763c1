import { normalizeConversation, typeDepuisApercuServeur } from './conversationRow';

const [awa, malo] = [{ id: 'awa' }, { id: 'malo' }];
const at = '2026-05-01T12:00:00.000Z';

test.each([
  [{ friend: awa, participants: [awa, malo] }, { participants: [awa] }],
  [{ participantA: null, participantB: malo }, { participants: [malo] }],
  [{ participants: [null, 'awa', { ...malo, username: 7 }] }, { participants: [{ id: 'malo', username: '' }] }],
  [{ lastMessage: { id: 'm1', content: {} } }, { lastMessage: { id: 'm1', content: undefined } }],
  [{ lastMessage: { content: 'Salut' } }, { lastMessage: { id: 'preview-c1', content: 'Salut' } }],
  [{ lastMessage: '' }, { lastMessage: null, participants: [] }],
  [
    { lastMessage: 'Salut', lastMessageSenderId: 'awa' },
    {
      lastMessage: {
        id: 'preview-c1',
        conversationId: 'c1',
        senderId: 'awa',
        type: 'TEXT',
        content: 'Salut',
        createdAt: at,
      },
    },
  ],
  [{ lastMessage: '🎤 Message vocal ' }, { lastMessage: { type: 'VOICE_MESSAGE', content: '', senderId: '' } }],
  [
    { unreadCount: '3', pinnedMessageId: 7 },
    { unreadCount: 0, pinnedMessageId: null, createdAt: at, updatedAt: at },
  ],
])('a conversation served as %j', (row, read) => {
  expect(normalizeConversation({ id: 'c1', lastMessageAt: at, ...row })).toMatchObject(read);
});

test('flags are there only when they were served; without an id there is no conversation', () => {
  const conversation = normalizeConversation({ id: 'c1', isMuted: 'true', isPinned: false });
  expect(conversation).toHaveProperty('isPinned', false);
  expect(conversation).not.toHaveProperty('isMuted');
  expect([null, {}, { id: 4 }].map(normalizeConversation)).toEqual([null, null, null]);
});

test('a shared klash is known by its label', () => {
  expect(typeDepuisApercuServeur('⚔️ Klash partagé')).toBe('WALLBET_SHARE');
});
