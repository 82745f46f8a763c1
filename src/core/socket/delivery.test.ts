import { createDelivery } from './delivery';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['debounced', { debounce: 200, throttle: 50 }, [0, 50, 100], [[2, 300]]],
  [
    'in a burst without an end',
    { debounce: 200, longest: 500 },
    [0, 150, 300, 450, 600],
    [
      [3, 500],
      [4, 800],
    ],
  ],
  [
    'throttled',
    { throttle: 1000 },
    [0, 400, 1100],
    [
      [0, 0],
      [2, 1100],
    ],
  ],
  [
    'as they come',
    { debounce: 0, throttle: 0 },
    [0, 50],
    [
      [0, 0],
      [1, 50],
    ],
  ],
])('messages are delivered %s', (_, options, times, expected) => {
  const start = Date.now();
  const delivered: [number, number][] = [];
  const { receive } = createDelivery((message: number) => delivered.push([message, Date.now() - start]), options);
  times.forEach((time, message) => {
    setTimeout(() => receive(message), time);
  });
  jest.runAllTimers();
  expect(delivered).toEqual(expected);
});

test('a message that waits is lost with its listener, and nothing is no message to wait for', () => {
  const deliver = jest.fn();
  const { receive, cancel } = createDelivery(deliver, { debounce: 200 });
  receive('odds');
  cancel();
  receive(null);
  jest.runAllTimers();
  expect(deliver).not.toHaveBeenCalled();
});
