import { act, renderHook } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { memberOf, newClient } from '#/core/session/testMember';
import { useUpdateProfile } from './accountQueries';

test.each([
  [200, true],
  [422, false],
])('after a change answered with %i the profile is read again: %s', async (status, isStale) => {
  jest.spyOn(console, 'log').mockImplementation();
  answerRequests(() => ({ status }));
  const client = newClient();
  client.setDefaultOptions({ mutations: { gcTime: 0 } });
  client.setQueryData(queryKeys.profile.me, { bio: '' });
  const { result } = await renderHook(useUpdateProfile, { wrapper: memberOf(client) });
  await act(() => result.current.mutateAsync({ bio: 'Salut' }).catch(() => {}));
  expect(client.getQueryState(queryKeys.profile.me)?.isInvalidated).toBe(isStale);
});
