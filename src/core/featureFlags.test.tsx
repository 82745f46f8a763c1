import { act, renderHook } from '@testing-library/react-native';
import { failing, stored } from '#/platform/keyValue/fake';
import { getFlag, resetAllFlags, setFlag, subscribeToFlag, useFeatureFlag } from './featureFlags';

beforeEach(() => stored.clear());

test('a flag has its default until something else is stored', async () => {
  const flags = async () => [await getFlag('multi_outcome'), await getFlag('post_image')];
  expect(await flags()).toEqual([false, true]);
  stored.set('@zebrolan_featureFlag_post_image', '1');
  await setFlag('multi_outcome', true);
  expect(await flags()).toEqual([true, false]);
  failing.next('getItem', 2);
  expect(await flags()).toEqual([false, true]);
});

test('changes are announced when they are stored, to all in turn', async () => {
  const heard: unknown[] = [];
  subscribeToFlag('multi_outcome', () => {
    throw new Error('broken');
  });
  const leave = [
    subscribeToFlag('multi_outcome', (value) => heard.push(['multi_outcome', value])),
    subscribeToFlag('post_image', (value) => heard.push(['post_image', value])),
  ];
  failing.next('setItem');
  await setFlag('multi_outcome', true);
  expect(heard).toEqual([]);
  await resetAllFlags();
  expect(heard).toEqual([
    ['multi_outcome', false],
    ['post_image', true],
  ]);
  for (const unsubscribe of leave) unsubscribe();
});

test('a screen starts without the flag, then follows it', async () => {
  const values: boolean[] = [];
  await renderHook(() => values.push(useFeatureFlag('post_image')));
  await act(() => setFlag('post_image', false));
  expect(values).toEqual([false, true, false]);
});
