/*
 * Follows the way from an event to a hue: which pictures to read, which outcome the event's
 * picture tints, and how pixels become one hue. The functions that fetch take their `fetch` as an
 * argument, so each test passes its own answer and the network is never used.
 */
import { IMAGE_CDN_HOST } from '#/core/environment';
import { lireTeinteImage, rvbaDesPixels, teinteDesPixels } from './dominantHue';
import { bmpFile } from './testing/bmpFile';
import { issueSuivie, misesParIssue, premiereIssueMisee, type TintedEvent } from './tintedEvent';
import { sourcesDesTeintes } from './tintSources';

const upload = (path: string) => `https://${IMAGE_CDN_HOST}/demo/image/upload/${path}`;
const icon = upload('v1/icon.png');
const cover = upload('v1/cover.jpg');
const event = (fields: Partial<TintedEvent> = {}): TintedEvent => ({ id: 'e1', imageUrl: cover, ...fields });

test('icons come first; the event image tints the outcome that was bet on first', () => {
  // Y was bet on first but has no icon. As X has one, the event's picture isn't used and Y gets no
  // source. X's served hue of 0 must survive as a real hue.
  const outcomes = [
    { code: 'Y', displayOrder: 2, dominantHue: '12' },
    { code: 'X', displayOrder: 1, iconUrl: icon, dominantHue: 0 },
  ];
  expect(sourcesDesTeintes(event({ outcomes, firstBetIssue: 'Y' }))).toEqual([
    { code: 'X', lecture: upload('w_32,h_32,c_scale,f_bmp/v1/icon.png'), cle: `icone:${icon}`, repli: null, servie: 0 },
  ]);
  const image = { dominantColor: '#0000FF' };
  // A picture that isn't on the CDN has nothing to read, so `lecture` is null and the served blue
  // stands by as hue 240. `toEqual` passes over the `servie` field, which is undefined here.
  expect(sourcesDesTeintes(event({ firstBetIssue: 'B', image, imageUrl: 'https://pictures.test/a.jpg' }))).toEqual([
    { code: 'B', lecture: null, cle: 'e1:https://pictures.test/a.jpg', repli: 'maison', secours: 240 },
  ]);
  expect(sourcesDesTeintes(event())).toEqual([]);
  // `firstBetIssue` counts only if it is the code of one of the event's outcomes, which A isn't
  // here.
  expect(sourcesDesTeintes(event({ outcomeCount: 3, firstBetIssue: 'A' }))).toEqual([]);
  expect(sourcesDesTeintes(event({ issueBIcon: { thumbnail: icon } })).map(({ code }) => code)).toEqual(['B']);
});

test('stakes are read from either form of the figures', () => {
  // A has its figures in the list, B in separate fields under two names each. For B, an amount of
  // 0 gives way to 900 and a count that is no number gives way to 2.
  const stats = {
    byOutcome: [{ code: 'A', amount: '500', totalBets: 2 }],
    issueBAmount: 0,
    totalAmountB: '900',
    issueBCount: 'many',
    totalBetsB: 2,
  };
  expect(misesParIssue(event({ stats }))).toEqual([
    { code: 'A', centimes: 500, paris: 2 },
    { code: 'B', centimes: 900, paris: 2 },
  ]);
  // Two bets each: the tie goes to the first in order, though B drew more money. A third bet puts
  // B ahead. An unknown first bet, C, is ignored.
  expect(premiereIssueMisee(event({ stats }))).toBe('A');
  expect(premiereIssueMisee(event({ stats: { ...stats, totalBetsB: 3 } }))).toBe('B');
  expect(premiereIssueMisee(event({ stats, firstBetIssue: 'C' }))).toBe('A');
  expect([issueSuivie(event(), 'B'), issueSuivie(event(), null)]).toEqual(['B', 'A']);
});

/**
 * Adds an alpha of 255 and keeps four numbers: a colour of three becomes opaque, one of four keeps
 * its own alpha.
 */
const pixels = (count: number, ...pixel: [number, number, number, number?]) =>
  Array(count)
    .fill([...pixel, 255].slice(0, 4))
    .flat();
const RED = [255, 0, 0] as const;
const GREY = [128, 128, 128] as const;

// What counts is the share of vivid pixels: 4 in 100 are too few, 5 are enough. Between equal
// weights the lower hue wins, whichever came first. Pixels with alpha 127 are left out, so a
// single red one outweighs nine blue.
test.each([
  ['too few vivid pixels', [...pixels(4, ...RED), ...pixels(96, ...GREY)], null],
  ['just enough of them', [...pixels(5, ...RED), ...pixels(95, ...GREY)], 0],
  ['two hues of one weight', [...pixels(5, 0, 0, 255), ...pixels(5, ...RED)], 0],
  ['red on transparent blue', [...pixels(9, 0, 0, 255, 127), ...pixels(1, ...RED)], 0],
  ['only black, white and pale pixels', [...pixels(9, 30, 0, 0), ...pixels(9, 255, 240, 240)], null],
  ['nothing', [], null],
])('%s', (_, rgba, hue) => expect(teinteDesPixels(Uint8Array.from(rgba))).toBe(hue));

test('a tiny picture gives its hue, or says why not', async () => {
  // The list of alphas may be shorter than that of pixels; the rest are opaque.
  expect([...rvbaDesPixels([RED, GREY], [7])]).toEqual([255, 0, 0, 7, 128, 128, 128, 255]);
  const blue = bmpFile(1, [[0, 0, 255]]);
  await expect(lireTeinteImage(icon, async () => new Response(blue))).resolves.toBe(240);
  await expect(lireTeinteImage(icon, async () => new Response('', { status: 503 }))).rejects.toThrow(
    'teinte : image illisible (503)',
  );
  await expect(lireTeinteImage(icon, async () => new Response('no'))).rejects.toThrow('teinte : BMP illisible');
});

test('a picture that does not come is given up after five seconds', async () => {
  jest.useFakeTimers();
  // Settles only when its signal aborts, as a real request would on a dead connection.
  const never: typeof fetch = (_, init) =>
    new Promise((_resolve, reject) => init?.signal?.addEventListener('abort', () => reject(new Error('aborted'))));
  // The expectation is attached before time moves, so the rejection finds a handler. Awaiting it
  // here would hang, since the clock stands still until the next line.
  const reading = expect(lireTeinteImage(icon, never)).rejects.toThrow('aborted');
  jest.advanceTimersByTime(5000);
  await reading;
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
