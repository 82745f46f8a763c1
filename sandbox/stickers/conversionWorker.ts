import { readFileSync } from 'node:fs';
import { parentPort, workerData } from 'node:worker_threads';
import type { Converted, Cut } from './conversionJob.ts';

type Converter = {
  exec: (...args: string[]) => number;
  FS: { writeFile: (name: string, body: Uint8Array) => void; readFile: (name: string) => Uint8Array };
  setLogger: (log: (line: { message: string }) => void) => void;
};

// The converter is built for browsers, and looks for its own address.
Object.assign(globalThis, { self: { location: { href: 'file:///' } } });
// @ts-expect-error It comes without types.
const { default: create } = await import('@ffmpeg/core');
const converter: Converter = await create({
  wasmBinary: readFileSync(new URL(import.meta.resolve('@ffmpeg/core/wasm'))),
});

const { video, start, seconds, crop }: Cut = workerData;
const side = `min(iw\\,ih)*${crop?.size ?? 1}`;
const corner = crop ? `:iw*${crop.x}:ih*${crop.y}` : '';
const square = `crop=${side}:${side}${corner},scale=224:224`;

/** The converter says how long the file is only in its log. */
let length = Number.POSITIVE_INFINITY;
converter.setLogger(({ message }) => {
  const [, hours, minutes, rest] = /Duration: (\d+):(\d+):([\d.]+)/.exec(message) ?? [];
  if (rest) length = Number(hours) * 3600 + Number(minutes) * 60 + Number(rest);
});

converter.FS.writeFile('in', video);
const failed = converter.exec(
  ...[
    `-ss ${start} -t ${seconds} -i in`,
    `-vf fps=15,${square} -c:v libwebp_anim -q:v 65 -loop 0 visual.webp`,
    `-vf ${square} -frames:v 1 -c:v libwebp still.webp`,
    '-vn -ac 1 -b:a 64k audio.m4a',
  ].flatMap((options) => options.split(' ')),
);

const read = (name: string) => converter.FS.readFile(name);
const converted: Converted | null =
  failed || length <= start
    ? null
    : {
        visual: read('visual.webp'),
        still: read('still.webp'),
        audio: read('audio.m4a'),
        seconds: Math.round(100 * Math.min(seconds, length - start)) / 100,
      };
parentPort?.postMessage(converted);
