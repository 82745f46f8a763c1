/*
 * Mounts the player over fake platform modules and a fake clock, then plays the page's part by
 * handing it raw messages. The tests compare the scripts sent to the page, the callbacks fired and
 * the page files still on the fake disk.
 */
import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { setAppPhase } from '#/platform/appState/fake';
import { pages } from '#/platform/localPage/fake';
import { LecteurVideo, type VideoPlayerHandle } from './LecteurVideo';
import { scriptDeCommande } from './protocol';

async function show(uri: string) {
  jest.useFakeTimers();
  const ref = createRef<VideoPlayerHandle>();
  const events = { onPret: jest.fn(), onTemps: jest.fn(), onIndisponible: jest.fn() };
  const view = await render(<LecteurVideo ref={ref} uri={uri} {...events} />);
  return { ref, view, ...events };
}
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a ready page hears its range again, pauses in the background and is deleted at the end', async () => {
  const { ref, view, onPret, onIndisponible } = await show('file:///videos/but.mp4');
  ref.current?.plage(1500, 4000, true);
  // Forgets what the call above may have run, so that the list holds only what the ready message
  // and the background cause.
  pages.scripts.length = 0;
  pages.shown?.onMessage('{"t":"pret","duree":8.0005,"l":320,"h":180}');
  setAppPhase('background');
  expect(pages.scripts).toEqual([
    scriptDeCommande({ c: 'plage', debut: 1.5, fin: 4, boucle: true }),
    scriptDeCommande({ c: 'pause' }),
  ]);
  expect(onPret).toHaveBeenCalledWith({ dureeMs: 8001, largeur: 320, hauteur: 180 });
  // Longer than the 8000 ms limit: the ready message has cleared the timer, so nothing is given
  // up.
  await wait(9000);
  expect([onIndisponible.mock.calls.length, pages.written.size]).toEqual([0, 1]);
  await view.unmount();
  expect(pages.written.size).toBe(0);
});

// The first address is refused before a page is written; the second has its page, which never
// reports ready.
test.each([
  ['content://media/1', 0, 0],
  ['file:///videos/but.mp4', 8000, 1],
])('%s is given up after %i ms', async (uri, ms, written) => {
  const { onIndisponible } = await show(uri);
  await wait(ms);
  expect([onIndisponible.mock.calls.length, pages.written.size]).toEqual([1, written]);
});
