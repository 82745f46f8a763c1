import { act, renderHook } from '@testing-library/react-native';
import { queryKeys } from '#/core/cache/queryKeys';
import { memberOf, newClient } from '#/core/session/testMember';
import { useStake } from './useStake';

const BALANCE = 500_000;

async function open(friends = 1) {
  const client = newClient();
  client.setQueryData(queryKeys.user.balance, BALANCE);
  return renderHook((count: number) => useStake(count), { wrapper: memberOf(client), initialProps: friends });
}

test('another event starts at the smallest stake, and the same one too unless its answer was lost', async () => {
  const { result } = await open();
  const choose = (zuv: number) => act(async () => result.current.choose(zuv));
  const startFor = (isSame: boolean) => act(async () => result.current.startFor(isSame));
  for (const isSame of [false, true]) {
    await choose(3000);
    await startFor(isSame);
    expect(result.current.miseZuv).toBe(1000);
  }
  await choose(3000);
  await act(async () => result.current.hold());
  await startFor(true);
  expect(result.current.miseZuv).toBe(3000);
  await startFor(false);
  expect(result.current.miseZuv).toBe(1000);
});

test('after a refusal the stake that the member chose is back with fewer friends', async () => {
  const { result, rerender } = await open(2);
  await act(async () => result.current.choose(3000));
  expect(result.current.miseZuv).toBe(2500);
  await act(async () => result.current.hold());
  await act(async () => result.current.release());
  await rerender(1);
  expect(result.current.miseZuv).toBe(3000);
});
