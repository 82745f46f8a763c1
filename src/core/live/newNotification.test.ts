import { QueryClient } from '@tanstack/react-query';
import { answerRequests } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { newNotification } from './newNotification';

const { groups, notifications, predictions, wall } = queryKeys;
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

test('a swarm of pushes that name no type is looked up once, and makes old only what it tells of', async () => {
  const client = new QueryClient();
  const read = jest.fn();
  const served = (id: string, type: string, minute: number) => ({ id, type, createdAt: new Date(minute * 60_000) });
  let rows = [served('old', 'PREDICTION_CORRECT', 0)];
  answerRequests(({ url }) => {
    read(url);
    return { body: { data: rows } };
  });
  const isOld = (key: readonly unknown[]) => client.getQueryState(key)?.isInvalidated;
  const cache = () => {
    for (const key of [groups.invitations, predictions.all, wall.all]) client.setQueryData(key, []);
  };
  cache();
  newNotification(client);
  await wait(350);
  expect([isOld(predictions.all), isOld(wall.all)]).toEqual([true, false]);
  await wait(350);

  cache();
  client.setQueryData(notifications.liste, { pages: [{ items: rows, hasMore: false }], pageParams: [null] });
  rows = [served('b', 'group_invite', 2), served('a', 'WALL_BET_MATCHED', 1), ...rows];
  for (let push = 0; push < 10; push += 1) newNotification(client);
  await wait(350);
  expect(read.mock.calls).toEqual([['/notifications'], ['/notifications']]);
  expect([groups.invitations, predictions.all, wall.all].map(isOld)).toEqual([true, false, true]);
  // More may have been missed than was looked up.
  expect(isOld(notifications.liste)).toBe(true);
  client.clear();
});
