import { act, screen } from '@testing-library/react-native';
import { URL_CGU } from '#/features/auth/legalVersions';
import { answers, forgetEverything, press, sentTo, settle, signedIn } from '#/features/auth/testGuest';
import { membre, renderForMember } from '#/features/auth/testMemberScreen';
import { opened } from '#/platform/links/fake';
import { GARDE_DE_PAGE_MS } from '#/ui/sheets/useGardeDePage';
import { PorteLegale } from './PorteLegale';

// Jest runs no `import()`.
jest.mock('#/ui/lazy/lazyWithPreload', () => ({
  lazyWithPreload: () => ({ preload: async () => {}, loaded: () => require('./EcranAcceptation').EcranAcceptation }),
}));

const ACCEPTER = 'POST /users/me/legal-acceptance';
const versions = (termsVersion: string, privacyVersion: string) => ({
  termsVersion,
  privacyVersion,
  termsUrl: '',
  privacyUrl: 'https://www.zebrolan.example/legal/privacy-2',
});
const porte = () => screen.queryByTestId('porte-legale');
const message = () => screen.queryByTestId('porte-legale-message');

async function arriver(legalAcceptanceRequired: unknown = true) {
  answers.set('GET /auth/me', { body: { ...membre, legalAcceptanceRequired } });
  await renderForMember(<PorteLegale />);
}

beforeEach(() => {
  jest.useFakeTimers();
  forgetEverything();
  opened.length = 0;
  answers.set('GET /legal/current', { body: versions('2', '1') });
});
afterEach(() => jest.useRealTimers());

test.each([false, 'true', null])('nobody is held back by %j', async (required) => {
  await arriver(required);
  expect(porte()).toBeNull();
});

test('versions that grew old meanwhile are shown anew, and accepting those opens the gate at once', async () => {
  const body = { code: 'legal_version_outdated', current: versions('3', '2') };
  answers.set(ACCEPTER, { status: 409, body });
  await arriver();
  await settle(GARDE_DE_PAGE_MS);
  expect(screen.queryByTestId('garde-d-arrivee')).toBeNull();
  await press('porte-legale-accepter');
  // The second half of a double tap doesn't accept what nobody has seen yet.
  expect(screen.getByTestId('garde-d-arrivee')).toBeTruthy();
  expect(message()).toHaveTextContent(/Lis-les/);
  expect(screen.getByText(/version 3.*version 2/)).toBeTruthy();

  answers.set(ACCEPTER, { body: { legalAcceptanceRequired: false } });
  answers.set('GET /auth/me', new Promise(() => {}));
  await press('porte-legale-accepter');
  expect(sentTo('/legal-acceptance')).toEqual([
    { termsVersion: '2', privacyVersion: '1' },
    { termsVersion: '3', privacyVersion: '2' },
  ]);
  expect(porte()).toBeNull();
});

test('an acceptance that fails leaves the gate where it is', async () => {
  answers.set(ACCEPTER, 'cut');
  await arriver();
  await press('porte-legale-accepter');
  expect(message()).toHaveTextContent(/pas été enregistré/);
});

test('without versions there is nothing to accept, but the pages can be read and the account left', async () => {
  answers.set('GET /legal/current', { status: 400 });
  await arriver();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.queryByTestId('porte-legale-accepter')).toBeNull();
  await press('porte-legale-cgu');
  expect(opened).toEqual([{ address: URL_CGU, how: 'inApp' }]);

  answers.set('GET /legal/current', { body: versions('2', '1') });
  await press('porte-legale-recharger');
  await press('porte-legale-confidentialite');
  expect(opened.at(-1)?.address).toMatch(/privacy-2$/);

  await press('porte-legale-deconnexion');
  await settle();
  expect([porte(), signedIn()]).toEqual([null, undefined]);
});
