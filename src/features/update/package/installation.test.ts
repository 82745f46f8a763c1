import { checker, resetChecker } from '#/native/verifApk.fake';
import { device, resetInstaller } from '#/platform/installer/fake';
import { opened } from '#/platform/links/fake';
import { type InstallOptions, installerMiseAJour, natureErreur } from './installation';

jest.mock('#/native/verifApk', () => require('#/native/verifApk.fake'));

const LINK = 'https://www.zebrolan.example/z.apk';
const install = (options: InstallOptions = {}, link = LINK) =>
  installerMiseAJour(link, { versionAttendue: '1.5', ...options }).catch(natureErreur);

beforeEach(() => {
  resetChecker();
  resetInstaller();
  opened.length = 0;
});

test('one download serves a double tap and a second try', async () => {
  const progression = jest.fn();
  expect(await Promise.all([install({ progression }), install()])).toEqual(['installeur', 'installeur']);
  expect(progression.mock.calls).toEqual([[0.5]]);
  expect(device.launched).toEqual([
    {
      action: 'android.intent.action.VIEW',
      data: 'content://cache/zebrolan-mise-a-jour.apk',
      type: 'application/vnd.android.package-archive',
      flags: 1,
    },
  ]);
  await install();
  expect([device.downloads.length, device.launched.length]).toEqual([1, 2]);
});

test.each([
  { lisible: false },
  { memePaquet: false },
  { memeCle: false },
  { memeCle: undefined },
  { versionCodeArchive: 1 },
  { versionCodeInstalle: null },
  { versionNameArchive: '1.4.9' },
  { versionNameArchive: null },
])('a package with %o is never installed, nor kept, whether fresh or left over', async (fault) => {
  Object.assign(checker.report, fault);
  device.files.add('zebrolan-mise-a-jour.apk');
  expect(await install()).toBe('refus');
  expect([device.downloads.length, device.launched, device.files.size, opened]).toEqual([1, [], 0, []]);
});

test('a reinstallation takes the installed version code, but no older one', async () => {
  checker.report.versionCodeArchive = 1;
  expect(await install({ reinstallation: true })).toBe('installeur');
  checker.report.versionCodeInstalle = 2;
  expect(await install({ reinstallation: true })).toBe('refus');
});

test.each([async () => 404, () => Promise.reject(new Error('cut'))])(
  'a failed download leaves no file',
  async (answer) => {
    device.answer = answer;
    expect([await install(), device.files.size, device.launched]).toEqual(['reseau', 0, []]);
  },
);

test('without the right to install, its page opens and nothing is downloaded', async () => {
  checker.mayInstall = false;
  expect([await install(), checker.permissionPagesOpened, device.downloads]).toEqual(['autorisation', 1, []]);
});

test('without the checker the browser gets the link, unless it is a foreign one', async () => {
  checker.isPresent = false;
  expect(await install({}, 'https://evil.example/z.apk')).toBe('lien');
  expect(await install()).toBe('navigateur');
  expect([opened, device.downloads]).toEqual([[{ address: LINK, how: 'system' }], []]);
});

test.each([
  ['Activity is Already Started.', 'reseau'],
  ['No activity found', 'navigateur'],
])('an installer that fails with "%s" ends as %s', async (message, end) => {
  device.launchFailure = new Error(message);
  expect(await install()).toBe(end);
});
