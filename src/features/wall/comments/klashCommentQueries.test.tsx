import { act, renderHook } from '@testing-library/react-native';
import { queryKeys } from '#/core/cache/queryKeys';
import { memberOf, newClient } from '#/core/session/testMember';
import { answers } from '#/features/events/testServer';
import { useAjouterCommentaireKlash, useReagirCommentaireKlash } from './klashCommentQueries';

const comment = (id: string, author: object) => ({ id, content: 'Bravo', author, createdAt: '2026-05-01T12:00:00Z' });
const earlier = comment('earlier', { id: 'me', username: 'noor' });

test.each<[string, object[], boolean]>([
  ['arrived', [comment('new', { id: 'me', username: 'noor' })], true],
  ['arrived under a mask', [comment('new', { displayName: 'Anonyme' })], true],
  ['was lost, while another member said the same', [comment('new', { id: 'lea', username: 'lea' })], false],
])('a comment without an answer that %s, in a thread that was read meanwhile', async (_case, added, isThere) => {
  const client = newClient();
  const show = (comments: object[]) =>
    client.setQueryData(queryKeys.wallComments.list('k1', 'recent'), { pages: [{ comments }], pageParams: [null] });
  show([earlier]);
  answers.set('/wall/k1/comments', ({ limit }) => {
    const comments = [...added, earlier];
    show(comments);
    return limit ? { comments } : 500;
  });
  const { result } = await renderHook(useAjouterCommentaireKlash, { wrapper: memberOf(client) });
  const sent = act(() => result.current.mutateAsync({ wallBetId: 'k1', content: 'Bravo' }));
  await (isThere ? sent : expect(sent).rejects.toThrow());
});

test('a reaction that was taken back without an answer is gone already when that is asked again', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  const statuses = [500, 404];
  answers.set('/wall/comments/c1/react', () => statuses.shift());
  const { result } = await renderHook(useReagirCommentaireKlash, { wrapper: memberOf(newClient()) });
  await act(() => result.current.mutateAsync({ wallBetId: 'k1', commentId: 'c1', emoji: null }));
  expect(statuses).toEqual([]);
});
