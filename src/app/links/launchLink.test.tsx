import { appInfo } from '#/platform/appInfo/fake';
import { device } from '#/platform/links/fake';
import { clearReports, reported } from '#/platform/monitoring/fake';
import { launchLink, reinitialiserUrlInitiale } from './launchLink';

async function startedBy(address: string | null) {
  clearReports();
  reinitialiserUrlInitiale();
  device.launchAddress = address;
  return launchLink();
}

test.each([
  ['zebrolan://join/LIGUE-9', 'App opened via deep link'],
  ['zebrolan://reset/SECRET?password=SECRET', 'Initial deep link rejected'],
  ['https://noor:SECRET@exemple.fr/SECRET#access_token=SECRET', 'Initial deep link rejected'],
  ['zebrolan://event/%E0%A4%A', 'Initial deep link rejected'],
])('%s is noted, its secrets are not', async (address, message) => {
  const link = await startedBy(address);
  expect(link?.ok).toBe(message.startsWith('App'));
  expect(reported.breadcrumbs.map((crumb) => crumb.message)).toEqual([message]);
  expect(JSON.stringify(reported)).not.toMatch(/SECRET|LIGUE-9/);
});

test('in a browser the address of the page is the one that started the app', async () => {
  appInfo.pageOrigin = 'http://127.0.0.1:4100';
  expect(await startedBy('http://127.0.0.1:4100/user/7?ami=1&utm=x')).toMatchObject({
    sanitizedUrl: 'zebrolan://user/7?ami=1',
  });
  expect(await startedBy('http://127.0.0.1:41000/user/7')).toMatchObject({ ok: false });
  // The pages for developers are no links, and nothing to warn of.
  expect(await startedBy('http://127.0.0.1:4100/dev/galerie')).toBeNull();
  expect(reported.breadcrumbs).toEqual([]);
});
