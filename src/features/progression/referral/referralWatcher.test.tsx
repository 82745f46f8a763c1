import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { GivenAnswer } from '#/core/api/testAnswers';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { later } from '#/core/session/testMember';
import { answers, press, settle } from '#/features/auth/testGuest';
import { renderForMember } from '#/features/auth/testMemberScreen';
import { ReferralProvider, useReferralContext } from './ReferralProvider';
import { ParrainageEnAttente } from './referralWatcher';

function Code() {
  const { pendingReferralCode, setPendingReferralCode } = useReferralContext();
  return (
    <Text onPress={() => setPendingReferralCode('AWA')} testID="code">
      {pendingReferralCode ?? 'none'}
    </Text>
  );
}

test.each([
  ['goes once a member has used it', false, 'none'],
  ['stays for a sign-up when the session ended before the answer', true, 'AWA'],
])('the code of an invitation %s', async (_, hasEnded, code) => {
  jest.useFakeTimers();
  const slow = later<GivenAnswer>();
  answers.set('POST /referrals/apply', slow.answer);
  await renderForMember(
    <ReferralProvider>
      <ParrainageEnAttente />
      <Code />
    </ReferralProvider>,
  );
  await press('code');
  if (hasEnded) await act(async () => purgerEtatsDeSession());
  await slow.arrive({ body: {} });
  await settle();
  expect(screen.getByTestId('code')).toHaveTextContent(code);
});
