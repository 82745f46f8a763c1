/*
 * Exercises the hooks that take colours and brightness from tiny pictures, against a fake `fetch`
 * that holds each request until the test answers it. A test mounts a hook, looks at the requests
 * that wait, answers the oldest and checks what the hook then returns. Readings of klash photos
 * live outside the query client, while the other hooks need the client that `wrapper` provides.
 * Both stores are emptied after each test, because most tests use the same photo address.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { queryKeys } from '#/core/cache/queryKeys';
import { IMAGE_CDN_HOST } from '#/core/environment';
import { teinteIssueMemorisee } from '#/design/color/outcomeInks';
import { useBasDImageClair } from './basDImageClair';
import type { Pixel } from './bmp';
import { lectureConnue, oublierLecturesPhoto, prechargerLecturePhoto, useLecturePhotoKlash } from './lecturePhotoKlash';
import { lecturesEnCours, useTeintesIssues } from './outcomeTints';
import { bmpFile } from './testing/bmpFile';
import type { TintedEvent } from './tintedEvent';
import { useEvenementEnCache } from './useEvenementEnCache';

const upload = (path: string) => `https://${IMAGE_CDN_HOST}/demo/image/upload/${path}`;
const photo = upload('v1/a.jpg');
const RED: Pixel = [255, 0, 0];
const WHITE: Pixel = [255, 255, 255];

/** The CDN, answering when the test says so. */
function openCdn() {
  // Requests in the order they were made. An empty list after a render proves that the hook asked
  // for nothing.
  const waiting: { address: string; answer: (response: Response) => void }[] = [];
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation((address) => new Promise((answer) => waiting.push({ address: String(address), answer })));
  // Answers the oldest request; with none waiting, only the time passes. The millisecond runs the
  // promise chain and the zero-delay timers through which the query client tells its observers,
  // which fake timers would otherwise hold back.
  const answerNext = async (response: Partial<Response>) => {
    await act(async () => {
      waiting.shift()?.answer(response as Response);
      await jest.advanceTimersByTimeAsync(1);
    });
  };
  return {
    waiting,
    // The picture is one pixel wide, so each pixel given is a row, the bottom one first.
    // `show(RED)` answers with a picture of 1 by 1.
    show: (...pixels: Pixel[]) => answerNext({ ok: true, arrayBuffer: async () => bmpFile(1, pixels).buffer }),
    fail: () => answerNext({ ok: false, status: 404 }),
  };
}

let cdn: ReturnType<typeof openCdn>;
let client: QueryClient;
/**
 * Reads `client` when it renders, so each test gets the one made for it. A hook rendered without
 * this wrapper runs as it would outside the app's provider.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

beforeEach(() => {
  jest.useFakeTimers();
  client = new QueryClient();
  cdn = openCdn();
});
afterEach(() => {
  // Without this, a later test would find the photo already read, and the request it expects would
  // not be made.
  oublierLecturesPhoto();
  client.clear();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('views that show one klash photo share its reading', async () => {
  const first = await renderHook(useLecturePhotoKlash, { initialProps: photo });
  const second = await renderHook(useLecturePhotoKlash, { initialProps: photo });
  expect(first.result.current).toEqual({ lecture: null, mesurable: true, tardive: false });
  expect(cdn.waiting).toHaveLength(1);
  await cdn.show(RED);
  // `tardive` tells a reading that came after the view was first drawn from one that was there at
  // once: true for the two views that waited, false for the third, mounted once the reading was
  // known.
  const read = { lecture: { dominante: '#FF0000' }, mesurable: true, tardive: true };
  expect([first.result.current, second.result.current]).toEqual([read, read]);
  const later = await renderHook(useLecturePhotoKlash, { initialProps: photo });
  expect(later.result.current).toEqual({ ...read, tardive: false });
  expect(cdn.waiting).toHaveLength(0);
});

test('a klash photo that failed is read again by the next view; one that left no longer matters', async () => {
  const view = await renderHook(useLecturePhotoKlash, { initialProps: photo });
  await cdn.fail();
  expect(view.result.current).toMatchObject({ lecture: 'echec', tardive: true });
  // An address that already carries a transformation can't be measured, so the view shows no
  // reading and reports none to come. The failure of the former address doesn't stick to it.
  await view.rerender(upload('w_96/v1/a.jpg'));
  expect(view.result.current).toEqual({ lecture: null, mesurable: false, tardive: false });
  // The failure wasn't kept, so coming back to the photo asks again. The view then moves on to
  // another photo before the answer, which leaves the first photo's request as the oldest.
  await view.rerender(photo);
  await view.rerender(upload('v1/b.jpg'));
  await cdn.show(RED);
  // The late answer belongs to the photo that left: the view doesn't show it, yet it is stored for
  // whoever asks for that photo next.
  expect(view.result.current.lecture).toBeNull();
  expect(lectureConnue(photo)).toEqual({ dominante: '#FF0000' });
});

test('the oldest of 300 readings makes room', async () => {
  // Indexes 0 to 300 make 301 readings, one more than are kept. Number 0 is dropped and number 1
  // stays. Each is answered before the next is asked, so their age follows their index.
  for (let index = 0; index <= 300; index++) {
    prechargerLecturePhoto(upload(`v1/${index}.jpg`));
    await cdn.show(RED);
  }
  expect([0, 1, 300].map((index) => lectureConnue(upload(`v1/${index}.jpg`)) !== null)).toEqual([false, true, true]);
});

test('a photo with a light bottom is told once; elsewhere nothing is asked', async () => {
  const view = await renderHook(useBasDImageClair, { initialProps: photo, wrapper });
  expect(view.result.current).toBe(false);
  // The request is for a rendition of 32 by 32, large enough to tell the bottom from the rest.
  expect(cdn.waiting[0]?.address).toBe(upload('w_32,h_32,c_scale,f_bmp/v1/a.jpg'));
  await cdn.show(WHITE);
  expect(view.result.current).toBe(true);
  // Three views that ask nothing: the first finds the answer in the client, the second has a
  // picture that isn't on the CDN, the third has no client.
  await renderHook(useBasDImageClair, { initialProps: photo, wrapper });
  await renderHook(useBasDImageClair, { initialProps: 'https://pictures.test/a.jpg', wrapper });
  await renderHook(useBasDImageClair, { initialProps: photo });
  expect(cdn.waiting).toHaveLength(0);
});

const icon = upload('v1/icon.png');
/**
 * Both outcomes share one icon, hence one key and a single request for the two.
 */
const duel: TintedEvent = { id: 'e1', issueAIconUrl: icon, issueBIconUrl: icon };

test('outcomes get their colours as the icons are read, in a table that changes only with them', async () => {
  const view = await renderHook(useTeintesIssues, { initialProps: duel, wrapper });
  const before = view.result.current;
  expect([...lecturesEnCours(before)]).toEqual(['A', 'B']);
  // A copy with the same contents must give back the very same table, or whatever depends on its
  // identity would be drawn again for nothing.
  await view.rerender({ ...duel });
  expect(view.result.current).toBe(before);
  expect(cdn.waiting).toHaveLength(1);
  await cdn.show(RED);
  // Pure red has hue 0, a value that a careless truth test would take for no colour.
  const red = teinteIssueMemorisee(0);
  expect([...view.result.current]).toEqual([
    ['A', red],
    ['B', red],
  ]);
  expect(lecturesEnCours(view.result.current).size).toBe(0);
});

// With no icons, the event's picture tints the outcome that was bet on first. Blue `#0000FF` gives
// hue 240 when the picture can't be read. A white picture was read but has no hue, so the house
// colour wins even though a dominant colour was served.
test.each([
  ['the served colour when the picture fails', '#0000FF', false, teinteIssueMemorisee(240)],
  ['none when there is none', undefined, false, undefined],
  ['the house green when the picture is grey', '#0000FF', true, 'maison'],
])('the event image gives %s', async (_, dominantColor, isRead, tint) => {
  const event = { id: 'e2', imageUrl: photo, image: { dominantColor }, firstBetIssue: 'A' };
  const view = await renderHook(useTeintesIssues, { initialProps: event, wrapper });
  if (isRead) await cdn.show(WHITE);
  else {
    await cdn.fail();
    // A failed reading is tried once more after a pause, so the fallback appears only after the
    // second failure.
    await act(() => jest.advanceTimersByTimeAsync(1000));
    await cdn.fail();
  }
  expect(view.result.current.get('A')).toEqual(tint);
  // Success or failure, the outcome is remembered: a second view doesn't ask again.
  await renderHook(useTeintesIssues, { initialProps: event, wrapper });
  expect(cdn.waiting).toHaveLength(0);
});

test('outside the app, only what was served or can do without reading has a colour', async () => {
  // A has a served hue and needs no picture. B has only its icon, which can't be read without a
  // client; it must not count as being read either, or its view would wait for ever.
  const served = { ...duel, outcomes: [{ code: 'A', dominantHue: 120 }, { code: 'B' }] };
  const view = await renderHook(useTeintesIssues, { initialProps: served });
  expect([...view.result.current.keys()]).toEqual(['A']);
  expect(lecturesEnCours(view.result.current).size).toBe(0);
  expect(cdn.waiting).toHaveLength(0);
});

test('an event is found in what other screens fetched, and followed', async () => {
  // The event is first known only from a page of a list, and the hook hands out that same object.
  client.setQueryData(queryKeys.events.infinite(), { pages: [{ data: [duel] }] });
  const view = await renderHook((id: string) => useEvenementEnCache(id), { initialProps: 'e1', wrapper });
  expect(view.result.current).toBe(duel);
  // Once the detail is stored, it takes precedence over the copy in the list, and the mounted view
  // gets it without a request of its own.
  const detail = { ...duel, imageUrl: photo };
  await act(async () => {
    client.setQueryData(queryKeys.events.detail('e1'), detail);
    await jest.advanceTimersByTimeAsync(1);
  });
  expect(view.result.current).toEqual(detail);
  // Without the provider the answer is null, although the event is still in `client`.
  expect((await renderHook((id: string) => useEvenementEnCache(id), { initialProps: 'e1' })).result.current).toBeNull();
});
