import type { SuitesDeLaMain } from './bandScroll';
import { arrivee, INERTIE } from './elanDeSouris';

interface Reglages {
  suites: SuitesDeLaMain;
  pas: number;
  reduit: boolean;
}

/** Without a scroll for this long, the band has come to rest. */
const SILENCE = 150;
const ACCROCHE = 'x mandatory';

/**
 * Tells a drag from its momentum and both from a placing by the app. A finger and a wheel scroll natively, so that
 * the band follows them even while the page is busy; the mouse, which browsers don't let drag, is moved by hand.
 */
export function suivreLaMain(box: HTMLElement, { suites, pas, reduit }: Reglages) {
  let hand: 'rest' | 'drag' | 'released' | 'momentum' = 'rest';
  let touching = false;
  let wheelAt = Number.NEGATIVE_INFINITY;
  let silence: ReturnType<typeof setTimeout> | undefined;
  let glide = 0;
  let mouse: { x: number; from: number; moved: boolean; at: number; speed: number } | null = null;

  const settle = () => {
    clearTimeout(silence);
    if (touching || mouse?.moved || glide) return;
    const wasMoving = hand === 'momentum';
    hand = 'rest';
    if (wasMoving) suites.finDeLelan(box.scrollLeft);
  };
  const listenForSilence = () => {
    clearTimeout(silence);
    silence = setTimeout(settle, SILENCE);
  };
  const grab = () => {
    hand = 'drag';
    suites.glisser();
  };
  const launch = () => {
    hand = 'momentum';
    suites.lancer();
  };
  const letGo = () => {
    if (hand !== 'drag') return;
    hand = 'released';
    suites.finDuGlissement(box.scrollLeft);
    listenForSilence();
  };

  const scroll = () => {
    if (hand === 'rest' && touching) grab();
    else if (hand === 'released') launch();
    else if (hand === 'rest' && performance.now() - wheelAt < 2 * SILENCE) launch();
    suites.defiler(box.scrollLeft);
    listenForSilence();
  };
  const wheel = ({ deltaX, deltaY, shiftKey }: WheelEvent) => {
    if (shiftKey || Math.abs(deltaX) > Math.abs(deltaY)) wheelAt = performance.now();
  };
  const touchStart = () => {
    touching = true;
    stopGlide();
    if (hand === 'momentum' || hand === 'released') grab();
  };
  const touchEnd = ({ touches }: TouchEvent) => {
    touching = touches.length > 0;
    if (!touching) letGo();
  };

  const stopGlide = () => {
    cancelAnimationFrame(glide);
    if (glide) box.style.scrollSnapType = ACCROCHE;
    glide = 0;
  };
  const glideFrom = (vitesse: number) => {
    const start = box.scrollLeft;
    const end = arrivee({ offset: start, vitesse, pas, reduit, max: box.scrollWidth - box.clientWidth });
    const since = performance.now();
    const frame = (now: number) => {
      const left = (start - end) * Math.exp(-Math.max(0, now - since) / INERTIE);
      const arrived = reduit || Math.abs(left) < 0.5;
      box.scrollLeft = arrived ? end : end + left;
      if (!arrived) {
        glide = requestAnimationFrame(frame);
        return;
      }
      stopGlide();
      settle();
    };
    launch();
    glide = requestAnimationFrame(frame);
  };

  const mouseDown = (event: PointerEvent) => {
    if (event.pointerType !== 'mouse' || event.button !== 0) return;
    stopGlide();
    mouse = { x: event.clientX, from: box.scrollLeft, moved: false, at: event.timeStamp, speed: 0 };
    box.setPointerCapture(event.pointerId);
  };
  const mouseMove = (event: PointerEvent) => {
    if (!mouse) return;
    if (!mouse.moved) {
      if (Math.abs(event.clientX - mouse.x) < 3) return;
      mouse.moved = true;
      box.style.scrollSnapType = 'none';
      grab();
    }
    const before = box.scrollLeft;
    box.scrollLeft = mouse.from + mouse.x - event.clientX;
    const elapsed = Math.max(1, event.timeStamp - mouse.at);
    mouse.speed = 0.6 * ((box.scrollLeft - before) / elapsed) + 0.4 * mouse.speed;
    mouse.at = event.timeStamp;
  };
  const mouseUp = (event: PointerEvent) => {
    const dragged = mouse;
    mouse = null;
    if (!dragged?.moved) return;
    letGo();
    const rested = event.timeStamp - dragged.at > 60;
    glideFrom(rested ? 0 : dragged.speed);
  };

  const stop = new AbortController();
  const passive = { passive: true, signal: stop.signal };
  box.addEventListener('scroll', scroll, passive);
  box.addEventListener('scrollend', settle, passive);
  box.addEventListener('wheel', wheel, passive);
  box.addEventListener('touchstart', touchStart, passive);
  box.addEventListener('touchend', touchEnd, passive);
  box.addEventListener('touchcancel', touchEnd, passive);
  box.addEventListener('pointerdown', mouseDown, passive);
  box.addEventListener('pointermove', mouseMove, passive);
  box.addEventListener('pointerup', mouseUp, passive);
  box.addEventListener('pointercancel', mouseUp, passive);
  return () => {
    stop.abort();
    clearTimeout(silence);
    cancelAnimationFrame(glide);
  };
}
