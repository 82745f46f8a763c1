import type { Comment } from '#/features/feed/post';
import { actionsDuMenuCommentaire, answering, isSendable, reactionAutreQueCoeur, threadLines } from './commentRules';

test.each([
  [{ estAMoi: true, peutSupprimer: true, peutRepondre: true, aDuTexte: true }, ['repondre', 'copier', 'supprimer']],
  [{ estAMoi: false, peutSupprimer: false, peutRepondre: false, aDuTexte: true }, ['copier', 'signaler']],
  [{ estAMoi: false, peutSupprimer: true, peutRepondre: true, aDuTexte: false }, ['repondre', 'signaler', 'supprimer']],
])('the menu of %j offers %j', (etat, actions) => expect(actionsDuMenuCommentaire(etat)).toEqual(actions));

test('spaces are no comment, but count in its length', () => {
  expect(['  ', ` ${'a'.repeat(279)}`, ` ${'a'.repeat(280)}`].map(isSendable)).toEqual([false, true, false]);
});

const by = (username: string, id = username) => ({ author: { id, username } }) as Comment;
const long = 'a'.repeat(276);

test.each([
  ['Oui', null, by('awa'), '@awa Oui'],
  ['@awa Oui', by('awa'), by('ben'), '@ben Oui'],
  ['@awa Oui', by('awa'), by('Anonyme', ''), 'Oui'],
  ['@awa Oui', by('awa'), null, 'Oui'],
  ['@awa Oui', null, by('awa'), '@awa Oui'],
  [long, null, by('awa'), long],
])('what is written stays behind the mention: %j', (text, before, now, after) =>
  expect(answering(text, before, now)).toBe(after),
);

test('only a reaction without a control of its own is laid on the row', () => {
  expect(['\u2764\uFE0F', '\u2764', '👎', null, '🔥'].map(reactionAutreQueCoeur)).toEqual([
    null,
    null,
    null,
    null,
    '🔥',
  ]);
});

test('a thread draws its trunk down to its last reply, and a comment on two pages once', () => {
  const comment = (id: string, replies: Comment[] = []): Comment => ({
    id,
    content: id,
    author: { id: 'm', username: 'm' },
    parentId: null,
    replies,
  });
  const page = (...comments: Comment[]) => ({ comments, hasMore: false, nextCursor: null });
  const lines = threadLines([page(comment('a', [comment('a1'), comment('a2')]), comment('b')), page(comment('b'))]);
  expect(
    lines.map(({ comment: { id, parentId }, hasReplies, hasNextReply }) => [id, parentId, hasReplies, hasNextReply]),
  ).toEqual([
    ['a', null, true, false],
    ['a1', 'a', false, true],
    ['a2', 'a', false, false],
    ['b', null, false, false],
  ]);
});
