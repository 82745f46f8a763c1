import { act, renderHook } from '@testing-library/react-native';
import { memberOf, newClient } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { conversationsQuery } from '#/features/chat/conversations/conversationQueries';
import { answers } from '#/features/events/testServer';
import { useReplyToStatus } from '#/features/status/statusMutations';
import { i18n } from '#/i18n/i18n';
import { useReplyLookUp } from './useReplyLookUp';

const words = (lastMessage: string) => ({ lastMessage, lastMessageSenderId: 'me' });
const record = (content: string, statusId: string) => ({
  lastMessage: { id: statusId, senderId: 'me', type: 'STATUS_REPLY', content, statusId },
});

test.each<[string, object, object, string]>([
  ['arrived', words('Salut'), words('Bravo'), ''],
  ['arrived, by its record', record('Bravo', 's1'), record('Bravo', 's2'), ''],
  ['never arrived', words('Salut'), words('Salut'), i18n.t('common.notDone')],
  ['says what was said before', words('Bravo'), words('Bravo'), i18n.t('common.notConfirmed')],
])('a reply to a status that lost its answer and %s', async (_case, before, after, expected) => {
  let told = '';
  const stop = toast.subscribe(({ message }) => {
    told = message;
  });
  const client = newClient();
  const served = { id: 'c1', friend: { id: 'lea' } };
  answers.set('/conversations', () => [{ ...served, ...before }]);
  answers.set('/status/s2/reply', () => 500);
  await client.fetchQuery(conversationsQuery);
  answers.set('/conversations', () => [{ ...served, ...after }]);
  const { result } = await renderHook(() => useReplyToStatus(useReplyLookUp('lea')), { wrapper: memberOf(client) });
  await act(() => result.current.mutateAsync({ statusId: 's2', content: 'Bravo' }).catch(() => {}));
  expect(told).toBe(expected);
  stop();
});
