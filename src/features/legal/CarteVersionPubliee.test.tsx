import { type ToastMessage, toast } from '#/core/toast';
import { URL_CGU } from '#/features/auth/legalVersions';
import { forgetEverything, press } from '#/features/auth/testGuest';
import { renderForMember } from '#/features/auth/testMemberScreen';
import { device, opened } from '#/platform/links/fake';
import { TermsOfServiceScreen } from './TermsOfServiceScreen';

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
});
afterEach(() => {
  Object.assign(device, { canOpen: true, browserFails: false });
  jest.useRealTimers();
});

test('a document that no browser opens is named, to be typed elsewhere', async () => {
  const shown: ToastMessage[] = [];
  toast.subscribe((message) => shown.push(message));
  const goBack = jest.fn();
  await renderForMember(<TermsOfServiceScreen navigation={{ goBack }} />);
  await press('ouvrir-version-publiee');
  expect(opened).toEqual([{ address: URL_CGU, how: 'inApp' }]);

  Object.assign(device, { canOpen: false, browserFails: true });
  await press('ouvrir-version-publiee');
  expect(shown).toMatchObject([{ type: 'error', message: expect.stringMatching(/ www\.[^/]+\/legal\/cgu$/) }]);
  await press('cgu-retour');
  expect(goBack).toHaveBeenCalled();
});
