import { lienApkAutorise } from './packageLink';
import { etatMiseAJour, lireVersionPubliee } from './publishedVersion';

const SITE = 'https://www.zebrolan.example';
const RELEASES = 'https://code.zebrolan.example/zebrolan/android/releases';

test.each([
  [`${SITE}/android/zebrolan-1.5.apk`, true],
  ['https://zebrolan.example/z.apk', true],
  [`${RELEASES}/latest/download/z.apk`, true],
  [`${RELEASES}/download/v1.5.0/z.apk`, true],
  [`${RELEASES}/download/../z.apk`, false],
  [`${RELEASES}/download/%2e%2e/z.apk`, false],
  ['https://code.zebrolan.example/other/android/releases/latest/download/z.apk', false],
  ['https://zebrolanXexample/z.apk', false],
  ['https://zebrolan.example.evil.example/z.apk', false],
  ['https://zebrolan.example@evil.example/z.apk', false],
  ['https://zebrolan.example:8443/z.apk', false],
  ['http://zebrolan.example/z.apk', false],
  [`${SITE}/z.apk?from=x.apk`, false],
  [`${SITE}/z.apk\n`, false],
  [`${SITE}/z.APK`, false],
  [`${SITE}/.apk`, false],
])('%s may serve a package: %s', (link, isAllowed) => {
  expect(lienApkAutorise(link)).toBe(isAllowed);
});

const served = (latestVersion: unknown, minVersion: string, android = `${SITE}/z.apk`) => ({
  mobile: { latestVersion, minVersion, updateUrl: { android }, releaseNotes: [' Ligues', ' ', 3] },
});

test.each([
  ['1.5', served('1.5.0', '1.0'), 'aucune'],
  ['1.9', served('1.10', '1.0'), 'proposee'],
  ['1.2.3-beta.4', served('1.2.3', '1.2.3'), 'aucune'],
  ['1.5', served('1.9', '2.0'), 'obligatoire'],
  ['r2', served('0.1', '0.1'), 'obligatoire'],
  ['1.5', served('2.0', '2.0', 'https://evil.example/z.apk'), 'aucune'],
  ['1.5', served(2, '2.0'), 'aucune'],
  ['', served('2.0', '2.0'), 'aucune'],
  ['1.5', null, 'aucune'],
])('installed "%s", case %#', (installed, body, state) => {
  expect(etatMiseAJour(installed, lireVersionPubliee(body))).toBe(state);
});

test('only the notes that say something are kept', () => {
  expect(lireVersionPubliee(served('2', '1'))?.notes).toEqual([' Ligues']);
});
