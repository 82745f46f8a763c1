import { act, renderHook, waitFor } from '@testing-library/react-native';
import { memberOf, newClient } from '#/core/session/testMember';
import { answers } from '#/features/events/testServer';
import '#/i18n/i18n';
import { useVoteOnPoll } from './statusMutations';
import { useUserStatuses } from './statusQueries';

test('a vote that is refused shows the one that was given on another phone', async () => {
  let myVote: string | null = null;
  answers.set('/status/user/lea', () => ({ statuses: [{ id: 's', type: 'POLL', poll: { myVote } }] }));
  answers.set('/status/s/vote', () => 409);
  const { result } = await renderHook(() => ({ ...useVoteOnPoll(), lea: useUserStatuses('lea').data }), {
    wrapper: memberOf(newClient()),
  });
  await waitFor(() => expect(result.current.lea?.statuses).toHaveLength(1));
  myVote = 'B';
  await act(async () => result.current.mutate({ statusId: 's', choice: 'A' }));
  await waitFor(() => expect(result.current.lea?.statuses[0]?.poll?.myVote).toBe('B'));
});
