/*
 * Runs the generated page's own script in a bare Node context, against a small object standing in
 * for the video element. Commands go in through the same scripts that the app sends, and what the
 * page posts is read back with `lireMessage`, so both ends of the protocol are exercised together.
 * Frames and media events happen only when a test triggers them.
 */
import { runInNewContext } from 'node:vm';
import { dossierDe, nomDePage, pageDuLecteur } from './page';
import { type CommandeLecteur, lireMessage, scriptDeCommande } from './protocol';

/** Runs the page's script over a video that does as it is told. */
function openPage(uri = 'file:///v.mp4') {
  // Holds one listener per event name; registering a second for the same name would replace the
  // first.
  const listeners: Record<string, () => void> = {};
  const video = {
    src: '',
    currentTime: 0,
    paused: true,
    addEventListener: (name: string, listener: () => void) => Object.assign(listeners, { [name]: listener }),
    play: async () => Object.assign(video, { paused: false }),
    pause: () => Object.assign(video, { paused: true }),
  };
  const posted: unknown[] = [];
  const frames: ((now: number) => void)[] = [];
  const globals = {
    window: { bridge: { postMessage: (text: string) => posted.push(lireMessage(text)?.t) } },
    document: { querySelector: () => video },
    requestAnimationFrame: (frame: (now: number) => void) => frames.push(frame),
  };
  // As a browser does, up to the first closing tag.
  runInNewContext(pageDuLecteur(uri).split(/<\/?script>/)[1] ?? '', globals);
  const send = (command: CommandeLecteur) => runInNewContext(scriptDeCommande(command), globals);
  // The script asks for its next frame before doing anything else, so the popped callback is the
  // latest one. Passing 0 as the time keeps it under the 100 ms between reports, and no 'temps'
  // message joins those expected.
  return { video, posted, listeners, send, frame: () => frames.pop()?.(0) };
}

test("nothing of a file's name becomes script", () => {
  const uri = 'file:///"\u2028</script><script>alert(1)</script>$&.mp4';
  expect(openPage(uri).video.src).toBe(uri);
});

// 1 lies before the range and 4.97 lies past 5 - 0.05 = 4.95, so both go back to 2; 3 is inside
// and stays.
test.each([
  [1, 2],
  [3, 3],
  [4.97, 2],
])('playing a range from 2 to 5 s at %p s begins at %p s', (at, begins) => {
  const { video, send } = openPage();
  send({ c: 'plage', debut: 2, fin: 5, boucle: true });
  send({ c: 'aller', s: at });
  send({ c: 'lire' });
  expect(video).toMatchObject({ currentTime: begins, paused: false });
});

test.each([
  [true, []],
  [false, ['fin']],
])('at the end of the range, loop: %p, the video goes back and posts %j', (boucle, messages) => {
  const { video, posted, send, frame } = openPage();
  send({ c: 'plage', debut: 2, fin: 5, boucle });
  send({ c: 'lire' });
  video.currentTime = 5;
  frame();
  expect([video.currentTime, video.paused, posted]).toEqual([2, !boucle, messages]);
});

// No `lire` was sent, so the script's `playing` flag is still false when 'ended' arrives.
test("a paused video that is taken to its very end doesn't start by itself", () => {
  const { video, listeners } = openPage();
  listeners.ended?.();
  expect(video.paused).toBe(true);
});

// A missing duration is read as 0, but a size that isn't a number rejects the whole message. Only
// a real `true` counts as playing.
test.each([
  ['{', null],
  ['null', null],
  ['{"t":"pret","duree":3,"l":"1","h":1}', null],
  ['{"t":"pret","duree":null,"l":2,"h":1}', { t: 'pret', duree: 0, l: 2, h: 1 }],
  ['{"t":"temps","s":1,"lecture":"true"}', { t: 'temps', s: 1, lecture: false }],
  ['{"t":"erreur"}', { t: 'erreur', code: 0 }],
])('the message %s is read as %j', (text, message) => {
  expect(lireMessage(text)).toEqual(message);
});

// The suffixes 1 and 2 hold because no earlier test in this module calls `nomDePage`, whose
// counter is shared.
test('each page has a name of its own, beside its video', () => {
  expect([nomDePage('abc'), nomDePage('abc')]).toEqual(['editeur-sticker-22ci-1.html', 'editeur-sticker-22ci-2.html']);
  expect([dossierDe('file:///a/v.mp4?x=/y#/z'), dossierDe('v.mp4#a')]).toEqual(['file:///a/', 'v.mp4']);
});
