import { matchThread } from './matchThread';

const said = { id: '1', senderId: 'noor', sender: { id: 'noor', username: 'noor' }, createdAt: '2026-01-01T10:00:00Z' };
const mine = { ...said, id: '2', senderId: 'me', sender: { id: 'me', username: 'moi' } };

test('an opponent who is hidden signs nothing, though the server names them', () => {
  const thread = matchThread([said], [mine], { memberId: 'me', hiddenAs: 'Ton adversaire' });
  expect(thread).toMatchObject([{ senderId: '', senderUsername: 'Ton adversaire' }, { sender: { username: 'moi' } }]);
  expect(JSON.stringify(thread)).not.toContain('noor');
  expect(matchThread([said], [], { memberId: 'me' })).toMatchObject([said]);
});
