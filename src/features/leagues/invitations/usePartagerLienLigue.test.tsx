import { act } from '@testing-library/react-native';
import { Pressable } from 'react-native';
import { answers, forgetEverything, press } from '#/features/auth/testGuest';
import { ouvrirEtape } from '#/features/auth/testMemberScreen';
import { setAppPhase } from '#/platform/appState/fake';
import { shared } from '#/platform/share/fake';
import { usePartagerLienLigue } from './usePartagerLienLigue';

const Share = () => <Pressable onPress={usePartagerLienLigue('g', 'Lions')} testID="partager" />;

test('a link that comes while the app is in the background is offered once somebody looks again', async () => {
  jest.useFakeTimers();
  forgetEverything();
  answers.set('POST /groups/g/invite-link', { body: { inviteLink: 'https://zuv.test/LIONS', inviteCode: 'LIONS' } });
  await ouvrirEtape('Interests', Share);
  setAppPhase('background');
  await press('partager');
  expect(shared).toEqual([]);
  await act(async () => setAppPhase('active'));
  expect(shared).toMatchObject([{ message: expect.stringContaining('LIONS') }]);
  jest.useRealTimers();
});
