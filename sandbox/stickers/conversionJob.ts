import { Worker } from 'node:worker_threads';

/** Times are seconds. The crop's corner is in shares of the width and the height, its size of the shorter side. */
export type Cut = { video: Uint8Array; start: number; seconds: number; crop?: { x: number; y: number; size: number } };

export type Converted = Record<'visual' | 'still' | 'audio', Uint8Array> & { seconds: number };

/** Null for a file that is no video, or has no sound. The converter blocks its thread, so each job gets its own. */
export const convert = (cut: Cut) =>
  new Promise<Converted | null>((resolve) => {
    const worker = new Worker(new URL('./conversionWorker.ts', import.meta.url), { workerData: cut });
    worker.once('message', resolve);
    worker.once('error', () => resolve(null));
    worker.unref();
  });
