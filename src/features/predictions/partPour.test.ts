import { partPour } from './partPour';
import type { EventSentiment } from './records';

test.each<[sentiment: EventSentiment | undefined, code: string, share: number | null]>([
  [{ byOutcome: [{ code: 'A', ratio: 0.625 }], ratioA: 0.1 }, 'A', 63],
  [{ ratioB: 0.125 }, 'B', 13],
  [{ ratioA: 0.5 }, 'C', null],
  [undefined, 'A', null],
])('of %j, %s has %s %%', (sentiment, code, share) => {
  expect(partPour(sentiment, code)).toBe(share);
});
