import type { PushedEvents } from '#/core/socket/events';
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

/** Tells of every conversion whose end is pushed. Answers how to stop. */
export function hearEnds(onEnd: (conversionId: unknown, outcome: Outcome | null) => void) {
  const { socket } = socketService;
  const ends: { [Name in keyof PushedEvents]?: (push: Push) => void } = {
    'sstk:conversion_complete': (push) =>
      onEnd(push?.conversionId, resultOf(push?.stickerId, push?.visualUrl, push?.name)),
    'sstk:conversion_failed': (push) => onEnd(push?.conversionId, 'conversion'),
  };
  for (const [name, hear] of Object.entries(ends)) socket?.on(name, hear);
  return () => {
    for (const [name, hear] of Object.entries(ends)) socket?.off(name, hear);
  };
}

/** Tells once how the server's conversion ends, by whichever of socket and polling knows first. Answers how to stop. */
export function watchConversion(id: string, onEnd: (outcome: Outcome) => void, { pollAtOnce = false } = {}) {
  const stopHearing = hearEnds((ended, outcome) => ended === id && end(outcome));
  let watching = true;
  let interval: ReturnType<typeof setInterval> | undefined;
  let delay: ReturnType<typeof setTimeout> | undefined;

  function stop() {
    watching = false;
    clearInterval(interval);
    clearTimeout(delay);
    stopHearing();
  }

  function end(outcome: Outcome | null) {
    if (!watching || !outcome) return;
    stop();
    onEnd(outcome);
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

  if (pollAtOnce || !socketService.socket) poll();
  else delay = setTimeout(poll, DELAI_AVANT_SONDAGE_MS);
  return stop;
}
