import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ViewStyle } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { SignaturePressable, type SignaturePressableProps } from './SignaturePressable';

beforeEach(() => jest.useFakeTimers());
afterEach(() => setSystemSetting('reduceMotion', false));

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const touch = {
  nativeEvent: { touches: [], changedTouches: [], pageX: 0, pageY: 0, timestamp: 0 },
  currentTarget: { measure() {} },
  persist() {},
};
const down = () => fireEvent(screen.getByTestId('bulle'), 'responderGrant', touch);
const up = () => fireEvent(screen.getByTestId('bulle'), 'responderRelease', touch);

function echelle() {
  const read = getAnimatedStyle as unknown as (view: unknown) => ViewStyle;
  const [first] = (read(screen.getByTestId('bulle')).transform ?? []) as { scale: number }[];
  return first?.scale;
}

const bulle = (props?: SignaturePressableProps) => <SignaturePressable testID="bulle" {...props} />;

test('it shrinks at once under the finger and springs back', async () => {
  const ordre: string[] = [];
  const dire = (mot: string) => () => void ordre.push(mot);
  await render(bulle({ scale: 'emphasized', onPressIn: dire('in'), onPress: dire('press'), onPressOut: dire('out') }));
  expect(echelle()).toBeUndefined();
  await down();
  await wait(130);
  expect(echelle()).toBeCloseTo(0.95);
  await up();
  await wait(700);
  expect(echelle()).toBe(1);
  expect(ordre.sort()).toEqual(['in', 'out', 'press']);
});

test('with less motion it jumps', async () => {
  setSystemSetting('reduceMotion', true);
  await render(bulle());
  await down();
  await wait(17);
  expect(echelle()).toBe(0.97);
});

test('disabled while it is pressed, it still comes back to its size', async () => {
  await render(bulle());
  await down();
  await wait(130);
  await screen.rerender(bulle({ disabled: true }));
  // The finger that is still on it lifts, which the library's own event would hold back.
  await act(() => screen.getByTestId('bulle').props.onResponderRelease(touch));
  await wait(900);
  expect(echelle()).toBe(1);
  expect(screen.getByRole('button', { disabled: true })).toBeTruthy();
});
