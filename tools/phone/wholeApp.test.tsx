// The app as it ships, drawn as Android against the sandbox. One route: npx jest --selectProjects phone -t BetDetail
import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { setTimeout as pause } from 'node:timers/promises';
import { format } from 'node:util';
import { CommonActions } from '@react-navigation/native';
import { cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import axios from 'axios';
import { Dimensions } from 'react-native';
import { navigationRef } from '#/core/navigation/navigationRef';
import { clearReports, reported } from '#/platform/monitoring/fake';
import { stored } from '#/platform/secureStore/fake';
import { ALL_VISITS } from './allVisits.ts';
import { httpAdapter, traffic } from './httpAdapter.ts';
import type { Started } from './sandboxProcess.ts';
import { spokenFaults } from './spokenFaults.ts';
import { type Drawn, treeFaults } from './treeFaults.ts';

const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1 };
const LAYOUT = { nativeEvent: { layout: { x: 0, y: 0, width: WINDOW.width, height: 600 } } };
const ROUNDS = 3;
/** A page draws the rest, and a sheet takes taps, once its transition is over. */
const TRANSITION_MS = 550;
/** The first page of a member compiles the whole app, on a machine that may have other work. */
const LONGEST_MS = 600_000;

let server: ChildProcess;
let sandbox: Started;
let App: typeof import('#/app/App').App;
let complaints: string[] = [];

beforeAll(async () => {
  server = fork('tools/phone/sandboxProcess.ts', { execArgv: [] });
  const failure = once(server, 'exit').then(() => [undefined]);
  [sandbox] = await Promise.race([once(server, 'message'), failure]);
  if (!sandbox) throw new Error('The sandbox did not start: see above.');
  process.env.EXPO_PUBLIC_API_URL = `${sandbox.url}/api/v1`;
  axios.defaults.adapter = httpAdapter;
  Dimensions.set({ window: WINDOW, screen: WINDOW });
  // Answers arrive when they will, as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  for (const level of ['error', 'warn'] as const) {
    jest.spyOn(console, level).mockImplementation((...said) => {
      const text = format(...said).slice(0, 1200);
      if (!text.includes('is not supported with Jest')) complaints.push(`console.${level}: ${text}`);
    });
  }
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Only now: the app reads the API's address while it loads.
  ({ App } = await import('#/app/App'));
}, LONGEST_MS);

afterEach(async () => {
  await cleanup();
  complaints = [];
  clearReports();
});

afterAll(async () => {
  server.kill();
  (await import('#/core/cache/queryClient')).queryClient.clear();
});

test('the app is compiled as it ships', () => {
  expect(String(App)).toContain('$[0]');
});

function signIn({ accessToken, refreshToken, user }: Started['session']) {
  stored.set('zebrolan_auth_token', accessToken);
  stored.set('zebrolan_refresh_token', refreshToken);
  stored.set('zebrolan_user', JSON.stringify(user));
}

async function until(isSo: () => boolean) {
  for (let tries = 0; tries < 200 && !isSo() && reported.exceptions.length === 0; tries += 1) await pause(25);
}

async function answersAreIn() {
  for (let quiet = 0, tries = 0; quiet < 4 && tries < 200; tries += 1) {
    const before = traffic.begun;
    await pause(25);
    quiet = traffic.open === 0 && traffic.begun === before ? quiet + 1 : 0;
  }
}

const told = new WeakSet<Drawn>();

/** Sheets and graphs draw nothing until the system has shown and measured them. */
async function showAndMeasure() {
  for (let round = 0; round < ROUNDS; round += 1) {
    await answersAreIn();
    const waiting = screen.container.queryAll((view) => !told.has(view) && (view.props.onShow || view.props.onLayout));
    if (waiting.length === 0) return;
    for (const view of waiting) {
      told.add(view);
      view.props.onShow?.();
      view.props.onLayout?.({ ...LAYOUT, persist: () => {} });
    }
  }
  await answersAreIn();
}

const isLoadingCode = ({ props }: Drawn) => String(props.testID).startsWith('lazy-screen-fallback');

async function letDraw() {
  await showAndMeasure();
  await until(() => screen.container.queryAll(isLoadingCode).length === 0);
  await pause(TRANSITION_MS);
  await showAndMeasure();
}

async function tap(testID: string) {
  await until(() => screen.queryAllByTestId(testID).length > 0);
  const [target] = screen.queryAllByTestId(testID);
  if (target) await fireEvent.press(target);
  else complaints.push(`nothing to tap has the test id "${testID}"`);
}

/** Collections of samples, which nobody uses. */
const SAMPLES = ['RefonteCatalogueScreen', 'RefonteV2GalerieScreen'];

const faultsOf = (root: Drawn, route: string) => [
  ...treeFaults(root),
  ...(SAMPLES.includes(route) ? [] : spokenFaults(root)),
];

// Visitors come first in the list: a session stays once it is stored.
test.each(ALL_VISITS.map((visit) => [visit.title, visit] as const))(
  '%s',
  async (title, { route, isMember, taps, shows }) => {
    const { value: params, failure } = sandbox.params[title] ?? {};
    if (failure) throw new Error(failure);
    if (isMember) signIn(sandbox.session);
    await render(<App />);
    await until(() => navigationRef.isReady() && navigationRef.getRootState()?.routeNames.includes(route) === true);
    if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.reset({ routes: [{ name: route, params }] }));
    await letDraw();
    const faults = faultsOf(screen.container, route);
    for (const testID of taps) {
      await tap(testID);
      await letDraw();
      faults.push(...faultsOf(screen.container, route));
    }
    await until(() => navigationRef.getCurrentRoute()?.name === shows);

    // Every crash page and section error reports what it caught.
    const crashes = reported.exceptions.map(({ error }) => `reported: ${format(error).slice(0, 1200)}`);
    expect([...new Set([...crashes, ...complaints, ...faults])]).toEqual([]);
    expect(navigationRef.getCurrentRoute()?.name).toBe(shows);
  },
  LONGEST_MS,
);
