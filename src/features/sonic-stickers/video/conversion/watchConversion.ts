import { socketService } from '#/core/socket/socketService';
import { getConversionStatus } from '#/features/sonic-stickers/creationApi';
import type { MotifDEchec } from './failureReasons';

/** How long the socket alone is trusted. */
export const DELAI_AVANT_SONDAGE_MS = 30_000;
export const INTERVALLE_DE_SONDAGE_MS = 3000;
export const SONDAGES_MAX = 40;

/** The address and the name are empty when they aren't known. */
export interface VideoToStickerResult {
  stickerId: string;
  visualUrl: string;
  name: string;
}

export type Outcome = VideoToStickerResult | MotifDEchec;

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

/** Null when the server hasn't named a sticker. */
export const resultOf = (stickerId: unknown, visualUrl?: unknown, name?: unknown): VideoToStickerResult | null =>
  textOf(stickerId) ? { stickerId: textOf(stickerId), visualUrl: textOf(visualUrl), name: textOf(name) } : null;

type Push = Record<string, unknown> | undefined;

/** Tells once how the server's conversion ends, by whichever of socket and polling knows first. Answers how to stop. */
export function watchConversion(id: string, onEnd: (outcome: Outcome) => void, { pollAtOnce = false } = {}) {
  const { socket } = socketService;
  let watching = true;
  let interval: ReturnType<typeof setInterval> | undefined;
  let delay: ReturnType<typeof setTimeout> | undefined;

  function stop() {
    watching = false;
    clearInterval(interval);
    clearTimeout(delay);
    socket?.off('sstk:conversion_complete', onComplete);
    socket?.off('sstk:conversion_failed', onFailed);
  }

  function end(outcome: Outcome | null) {
    if (!watching || !outcome) return;
    stop();
    onEnd(outcome);
  }

  function onComplete(push: Push) {
    if (push?.conversionId === id) end(resultOf(push.stickerId, push.visualUrl, push.name));
  }

  function onFailed(push: Push) {
    if (push?.conversionId === id) end('conversion');
  }

  async function ask() {
    const answer = await getConversionStatus(id).catch(() => null);
    if (answer?.status === 'COMPLETED') end(resultOf(answer.stickerId));
    if (answer?.status === 'FAILED') end('conversion');
  }

  function poll() {
    let ticks = 0;
    interval = setInterval(() => {
      ticks += 1;
      if (ticks > SONDAGES_MAX) end('hors_delai');
      else void ask();
    }, INTERVALLE_DE_SONDAGE_MS);
  }

  socket?.on('sstk:conversion_complete', onComplete);
  socket?.on('sstk:conversion_failed', onFailed);
  if (pollAtOnce || !socket) poll();
  else delay = setTimeout(poll, DELAI_AVANT_SONDAGE_MS);
  return stop;
}
