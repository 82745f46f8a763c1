/*
 * Drives the flags screen through presses and compares the switches shown with the capabilities
 * declared to the api.
 */
import { screen } from '@testing-library/react-native';
import { getDeclaredCapabilities } from '#/core/api/capabilities';
import { forgetEverything, press, settle } from '#/features/auth/testGuest';
import { ouvrirEtape, repondre } from '#/features/auth/testMemberScreen';
import { AppAlertHost } from '#/ui/dialogs/AppAlertHost';
import DevFlagsScreen from './DevFlagsScreen';

/**
 * The alert host is mounted beside the screen because the reset dialog is opened by a function
 * call and needs a host to appear in.
 */
const Page = () => (
  <>
    <DevFlagsScreen />
    <AppAlertHost />
  </>
);

/**
 * Labels come in screen order, and toEqual compares that order too.
 */
const switchedOn = () => screen.getAllByRole('switch', { checked: true }).map(({ props }) => props.accessibilityLabel);

beforeEach(() => jest.useFakeTimers());
afterEach(forgetEverything);

// post_image starts on, so its press turns it off. It is absent from the declared list even when
// on, as it is a local flag.
test('a capability is declared at once, and a reset brings back the defaults but spares the demo wall', async () => {
  await ouvrirEtape('MainFlow', Page);
  for (const name of ['wall_demo_mode', 'multi_outcome', 'post_image']) await press(`flag-${name}`);
  expect([switchedOn(), getDeclaredCapabilities()]).toEqual([['wall_demo_mode', 'multi_outcome'], ['multi_outcome']]);
  await press('dev-flags-reset');
  await repondre('Reset');
  await settle(1000);
  expect([switchedOn(), getDeclaredCapabilities()]).toEqual([['wall_demo_mode', 'post_image'], []]);
});
