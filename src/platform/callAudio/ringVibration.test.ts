import { ringVibration } from './ringVibration';

test('a call of five seconds vibrates every other second, until its end', () => {
  expect(ringVibration([0, 1000, 1000], 5)).toEqual([0, 1000, 1000, 1000, 1000, 1000, 1000]);
});
