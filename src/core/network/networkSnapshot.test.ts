import { setNetwork } from '#/platform/reachability/fake';
import { connectivityManager } from './connectivityManager';
import { isOffline } from './networkSnapshot';

const settle = () => new Promise(setImmediate);

afterEach(() => {
  connectivityManager.markUp();
  setNetwork({ isConnected: true, isInternetReachable: true, type: 'wifi' });
  jest.restoreAllMocks();
});

test('a server that is back overrules a device that still sees no internet', async () => {
  jest.spyOn(connectivityManager, '_probe').mockResolvedValue(false);
  connectivityManager.markDown();
  setNetwork({ isInternetReachable: false });
  await settle();
  expect(isOffline()).toBe(true);
  connectivityManager.markUp();
  expect(isOffline()).toBe(false);
});

test('the server is asked over each network, though the question over the last one has no answer yet', async () => {
  const probe = jest.spyOn(connectivityManager, '_probe').mockReturnValueOnce(new Promise(() => {}));
  setNetwork({ isInternetReachable: false });
  probe.mockResolvedValue(true);
  setNetwork({ type: 'cellular' });
  await settle();
  expect(isOffline()).toBe(false);
});
