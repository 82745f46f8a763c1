import { act, renderHook } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { memberOf, newClient } from '#/core/session/testMember';
import { useApplyReferralCode } from './referralQueries';

beforeAll(() => jest.spyOn(console, 'log').mockImplementation());

test.each([
  [{ username: 'awa' }, 'used'],
  [null, 'not used'],
])('a code whose answer is lost, while the member is now invited by %j, was %s', async (referredBy, outcome) => {
  answerRequests(({ method }) =>
    method === 'get' ? { body: { referralCode: 'noor', referrals: [], referredBy } } : { status: 502 },
  );
  const { result } = await renderHook(useApplyReferralCode, { wrapper: memberOf(newClient()) });
  const code = act(() =>
    result.current.mutateAsync('awa').then(
      () => 'used',
      () => 'not used',
    ),
  );
  expect(await code).toBe(outcome);
});
