const PINS = ['a'.repeat(43), 'b'.repeat(43)];

/** The gate and its device as they are when the app starts. */
function start({ isRelease }: { isRelease: boolean }) {
  jest.resetModules();
  const gate: typeof import('./certificatePinning') = require('./certificatePinning');
  const device: typeof import('#/platform/pinning/fake') = require('#/platform/pinning/fake');
  const { reported }: typeof import('#/platform/monitoring/fake') = require('#/platform/monitoring/fake');
  const { appInfo }: typeof import('#/platform/appInfo') = require('#/platform/appInfo');
  appInfo.isRelease = isRelease;
  return { gate, device, reported };
}

test('opens once for all who wait, when the host is pinned', async () => {
  const { gate, device } = start({ isRelease: true });
  const ran: string[] = [];
  gate.onPinningReady(() => ran.push('cancelled'))();
  gate.onPinningReady(() => {
    ran.push('first');
    gate.onPinningReady(() => ran.push('inner'));
  });
  gate.onPinningReady(() => ran.push('second'));
  expect([gate.isPinningActive(), ran]).toEqual([false, []]);
  await gate.initCertificatePinning(PINS);
  gate.onPinningReady(() => ran.push('late'));
  expect(ran).toEqual(['first', 'inner', 'second', 'late']);
  expect(device.pinned).toEqual([{ host: '127.0.0.1', publicKeyHashes: PINS }]);
});

test.each<[string, string, { available?: boolean; refuses?: boolean }, string[]]>([
  ['the native part is missing', 'pinning_missing', { available: false }, PINS],
  ['the device refuses', 'pinning_init_failed', { refuses: true }, PINS],
  ['a release build has no pins', 'pinning_init_failed', {}, []],
])('stays closed when %s', async (_case, security, { available = true, refuses = false }, pins) => {
  const { gate, device, reported } = start({ isRelease: true });
  device.facility.available = available;
  device.failing.next('pin', refuses ? 1 : 0);
  await expect(gate.initCertificatePinning(pins)).rejects.toThrow();
  expect(gate.isPinningActive()).toBe(false);
  expect(reported.exceptions).toMatchObject([{ context: { tags: { security } } }]);
});

test('opens without pins while the app is being built', async () => {
  const { gate, device } = start({ isRelease: false });
  device.facility.available = false;
  await gate.initCertificatePinning([]);
  expect(gate.isPinningActive()).toBe(true);
});
