import { createTestServer } from '#/core/api/testServer';
import { ConnectivityManager } from './connectivityManager';

test('a server that went down is probed every 15 s until it answers well', async () => {
  const server = createTestServer();
  await server.start();
  const manager = new ConnectivityManager(`${server.address}/api/v1//`);
  const told: boolean[] = [];
  const leave = manager.subscribe((isDown) => told.push(isDown));
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask', 'setTimeout', 'clearTimeout'] });
  server.answer = () => ({ status: server.calls.length === 1 ? 503 : 200 });

  manager.markUp();
  manager.markDown();
  manager.markDown();
  jest.advanceTimersByTime(14_999);
  expect([told, jest.getTimerCount()]).toEqual([[true], 1]);
  jest.advanceTimersByTime(1);
  while (server.calls.length < 1) await new Promise(setImmediate);
  jest.advanceTimersByTime(15_000);
  while (manager.isDown) await new Promise(setImmediate);
  expect(server.routes()).toEqual(['GET /api/v1/health', 'GET /api/v1/health']);
  // Nothing stays open that could have died by the next probe.
  expect(server.calls.map(({ headers }) => headers.connection)).toEqual(['close', 'close']);
  expect([told, jest.getTimerCount()]).toEqual([[true, false], 0]);
  leave();
  server.stop();
});
