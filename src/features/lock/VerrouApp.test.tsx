import { act, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { createStore, useStore } from '#/core/createStore';
import { later } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { forgetEverything, press, settle, signedIn } from '#/features/auth/testGuest';
import { ouvrirEtape, renderForMember } from '#/features/auth/testMemberScreen';
import { AuthContext, useAuth } from '#/features/auth/useAuth';
import { i18n } from '#/i18n/i18n';
import { setAppPhase } from '#/platform/appState/fake';
import { type LockAnswer, phoneLock, resetPhoneLock } from '#/platform/deviceLock/fake';
import { blocking } from '#/platform/screenCapture/fake';
import { failing, stored } from '#/platform/secureStore/fake';
import { Modal } from '#/ui/sheets/Modal';
import { LockSetting } from './LockSetting';
import { cle, ecrirePreferenceVerrou, lirePreferenceVerrou } from './lockPreference';
import { VerrouApp } from './VerrouApp';

// Jest runs no `import()`.
jest.mock('#/ui/lazy/lazyWithPreload', () => ({
  lazyWithPreload: () => ({ preload: async () => {}, loaded: () => require('./LockWindow').LockWindow }),
}));

const KEY = 'zebrolan_verrou_m1';
const toasts: string[] = [];
toast.subscribe(({ message }) => toasts.push(message));

const shows = (testID: string) => screen.queryByTestId(testID, { includeHiddenElements: true }) !== null;
const refuse = (error: string) => {
  phoneLock.answer = { success: false, error };
};

const loading = createStore(true);
const windowAsked = createStore(false);
/** Whether the app was hidden, each time that its screens were first put up. */
let hiddenAtFirst: boolean[] = [];

function Screens() {
  const isAsked = useStore(windowAsked);
  if (useAuth().isLoading) return null;
  return (
    <View ref={noteFirstPicture}>
      <Modal visible={isAsked}>
        <View testID="window" />
      </Modal>
    </View>
  );
}

function noteFirstPicture(view: unknown) {
  if (view) hiddenAtFirst.push(shows('verrou-voile'));
}

/** The session is read only when the test can look at the screen. */
function App() {
  const session = { ...useAuth(), isLoading: useStore(loading) };
  return (
    <AuthContext value={session}>
      <VerrouApp />
      <Screens />
    </AuthContext>
  );
}

const Setting = () => <LockSetting userId="m1" />;

async function start(delai?: number) {
  if (delai) stored.set(KEY, JSON.stringify({ delai }));
  loading.reset();
  await renderForMember(<App />);
  await act(() => loading.set(false));
  await settle(300);
}

async function leaveFor(ms: number) {
  await act(() => setAppPhase('background'));
  await settle(ms);
  await act(() => setAppPhase('active'));
}

beforeEach(() => {
  jest.useFakeTimers();
  resetPhoneLock();
  windowAsked.reset();
  hiddenAtFirst = [];
  toasts.length = 0;
});
afterEach(forgetEverything);

test.each([
  ['{"delai":300}', { delai: 300 }],
  ['{"delai":"300"}', { delai: 60 }],
  ['{"delai":120}', { delai: 60 }],
  ['null', null],
  ['{', null],
])('the stored %s reads as %p', (text, preference) => {
  stored.set('zebrolan_verrou_a_b_c', text);
  expect(cle('a@b+c')).toBe('zebrolan_verrou_a_b_c');
  expect(lirePreferenceVerrou('a@b+c')).toEqual(preference);
});

test('a member without a lock is never covered', async () => {
  await start();
  await act(() => setAppPhase('background'));
  expect(shows('verrou-voile')).toBe(false);
  await leaveFor(3_600_000);
  expect([shows('verrou-voile'), phoneLock.prompts]).toEqual([false, []]);
});

test('the system keeps no picture of the app for as long as its member has a lock', async () => {
  await start();
  expect(blocking.size).toBe(0);
  await act(() => ecrirePreferenceVerrou('m1', { delai: 60 }));
  expect(blocking.size).toBe(1);
  await act(() => ecrirePreferenceVerrou('m1', null));
  expect(blocking.size).toBe(0);
});

test('a start is locked from its first picture, asks once, and stays locked until the phone agrees', async () => {
  refuse('user_cancel');
  await start(1800);
  expect([hiddenAtFirst, blocking.size]).toEqual([[true], 1]);
  await leaveFor(1000);
  await settle(1000);
  expect([shows('verrou-app'), phoneLock.prompts.length]).toEqual([true, 1]);

  refuse('lockout');
  await press('verrou-deverrouiller');
  expect(screen.getByText(i18n.t('verrou.lockout'))).toBeTruthy();
  phoneLock.answer = { success: true };
  await press('verrou-deverrouiller');
  expect(shows('verrou-voile')).toBe(false);
});

test('the background is covered, and a return locks from the delay on, counted from the first departure', async () => {
  await start(60);
  refuse('user_cancel');
  await leaveFor(59_999);
  expect(shows('verrou-voile')).toBe(false);

  await act(() => setAppPhase('background'));
  expect(shows('verrou-couverture')).toBe(true);
  await settle(30_000);
  await act(() => setAppPhase('inactive'));
  await leaveFor(30_000);
  expect(shows('verrou-app')).toBe(true);
});

test("a minute spent on the phone's own code screen is no absence", async () => {
  refuse('user_cancel');
  await start(60);
  const { answer, arrive } = later<LockAnswer>();
  phoneLock.answer = answer;
  await press('verrou-deverrouiller');
  await act(() => setAppPhase('background'));
  await settle(60_000);
  await arrive({ success: true });
  await act(() => setAppPhase('active'));
  expect(shows('verrou-voile')).toBe(false);
  refuse('user_cancel');
  await leaveFor(60_000);
  expect(shows('verrou-app')).toBe(true);
});

test('a window that is asked for under the lock waits for it; one that was open is kept', async () => {
  refuse('user_cancel');
  await start(60);
  await act(() => windowAsked.set(true));
  expect(shows('window')).toBe(false);
  phoneLock.answer = { success: true };
  await press('verrou-deverrouiller');
  expect(shows('window')).toBe(true);
  await leaveFor(60_000);
  expect([shows('verrou-app'), shows('window')]).toEqual([true, true]);
});

test('a phone that fails to say what lock it has keeps the app locked', async () => {
  phoneLock.level = new Error('busy');
  refuse('user_cancel');
  await start(60);
  expect([shows('verrou-app'), stored.has(KEY), toasts]).toEqual([true, true, []]);
});

test('a phone whose code was taken away lets its member in, and says that the lock is off', async () => {
  phoneLock.level = 'none';
  refuse('not_enrolled');
  await start(60);
  expect([shows('verrou-voile'), stored.has(KEY)]).toEqual([false, false]);
  expect(toasts).toEqual([i18n.t('verrou.disabledNoDeviceLock')]);
});

test('the open settings follow a lock that goes off because the phone has none', async () => {
  stored.set(KEY, '{"delai":60}');
  await ouvrirEtape('MainFlow', Setting);
  expect(screen.getByTestId('securite-verrou')).toBeChecked();
  await act(() => ecrirePreferenceVerrou('m1', null));
  expect(screen.getByTestId('securite-verrou')).not.toBeChecked();
});

test('signing out from the lock asks first, and keeps the lock for the next time', async () => {
  refuse('user_cancel');
  await start(60);
  await press('verrou-deconnexion');
  expect(signedIn()).toBe('m1');
  await press('verrou-confirmer-deconnexion');
  await settle(1000);
  expect([signedIn(), shows('verrou-voile'), stored.has(KEY)]).toEqual([undefined, false, true]);
});

test('the lock is set, lengthened and switched off only by the owner of the phone', async () => {
  const delay = () => lirePreferenceVerrou('m1')?.delai;
  await ouvrirEtape('MainFlow', Setting);
  await press('securite-verrou');
  await press('securite-verrou-delai-300');
  expect(delay()).toBe(300);

  refuse('user_cancel');
  await press('securite-verrou-delai-1800');
  await press('securite-verrou');
  expect(delay()).toBe(300);
  await press('securite-verrou-delai-60');
  expect(delay()).toBe(60);

  phoneLock.answer = { success: true };
  failing.next('removeItem');
  await press('securite-verrou');
  expect(toasts).toEqual([i18n.t('verrou.saveError')]);
  expect(screen.getByTestId('securite-verrou')).toBeChecked();
  await press('securite-verrou');
  expect(delay()).toBeUndefined();
});
