/*
 * Builds the page that plays one video, and the folder and name under which it is stored. In the
 * page, commands arrive through `window.__editeur` and set the range or drive the video, while a
 * callback on each frame compares the current time with the end of the range. At the end it seeks
 * to the start, then plays on if looping, or pauses and posts 'fin'. Times are posted about every
 * 100 ms during play, and after a play, pause or seek. The source is set last, when the listeners
 * and the command function are in place.
 */
import { localPages } from '#/platform/localPage';
import { enLitteralJs } from './protocol';

export function dossierDe(uri: string) {
  const [path = ''] = uri.split(/[?#]/);
  // Without a slash the index is -1, the slice is empty and the path itself is returned.
  return path.slice(0, path.lastIndexOf('/') + 1) || path;
}

/**
 * Shared by all callers for as long as the module is loaded.
 */
let pagesMade = 0;

/** A new name each time: two players of one video must not delete one another's page. */
export function nomDePage(uri: string) {
  let hash = 0;
  // The remainder keeps the product small enough to stay an exact integer. For 'abc' the hash goes
  // 97, 3105, 96354, which is '22ci' in base 36.
  for (let unit = 0; unit < uri.length; unit++) hash = (hash * 31 + (uri.codePointAt(unit) ?? 0)) % 2_147_483_647;
  pagesMade += 1;
  return `editeur-sticker-${hash.toString(36)}-${pagesMade.toString(36)}.html`;
}

/** A page that plays this video within a range, obeys `CommandeLecteur` and posts `MessageLecteur`. */
export const pageDuLecteur = (uri: string) => `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<style>
html, body { margin: 0; width: 100%; height: 100%; overflow: hidden; background: transparent; }
video { display: block; width: 100%; height: 100%; object-fit: contain; background: transparent; }
</style>
</head>
<body>
<video playsinline preload="auto" disablepictureinpicture disableremoteplayback></video>
<script>
var video = document.querySelector('video');
var start = 0, end = Infinity, loop = true, reportedAt = 0, playing = false;

function post(message) {
  try { ${localPages.bridge}.postMessage(JSON.stringify(message)); } catch (failure) {}
}
function report() {
  post({ t: 'temps', s: video.currentTime, lecture: !video.paused });
}
function seek(seconds) {
  try { video.currentTime = seconds; } catch (failure) {}
}
function atEnd() {
  playing = loop;
  if (!loop) video.pause();
  seek(start);
  if (!loop) post({ t: 'fin' });
  else if (video.paused) video.play().catch(function () {});
}
function frame(now) {
  requestAnimationFrame(frame);
  if (video.paused) return;
  if (video.currentTime >= end) atEnd();
  if (now - reportedAt < 100) return;
  reportedAt = now;
  report();
}

video.addEventListener('loadedmetadata', function () {
  post({ t: 'pret', duree: video.duration, l: video.videoWidth, h: video.videoHeight });
});
video.addEventListener('error', function () {
  post({ t: 'erreur', code: video.error ? video.error.code : 0 });
});
video.addEventListener('play', report);
video.addEventListener('pause', report);
video.addEventListener('seeked', report);
video.addEventListener('ended', function () {
  // A seek to the very end, made while paused, "ends" the video too: that must not start it.
  if (playing) atEnd();
});
requestAnimationFrame(frame);

window.__editeur = function (command) {
  if (!command) return;
  if (command.c === 'lire') {
    if (video.currentTime < start || video.currentTime >= end - 0.05) seek(start);
    playing = true;
    video.play().catch(report);
  } else if (command.c === 'pause') {
    playing = false;
    video.pause();
  } else if (command.c === 'aller') {
    seek(command.s);
  } else if (command.c === 'plage') {
    start = command.debut;
    end = command.fin;
    loop = Boolean(command.boucle);
  }
};
video.src = ${enLitteralJs(uri)};
</script>
</body>
</html>`;
