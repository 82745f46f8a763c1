import { existsSync } from 'node:fs';
import { registerHooks } from 'node:module';

const SRC = new URL('../../src/', import.meta.url).href;

/** Lets Node read the app's modules as its bundler does, with the doubles of the device. */
export function runAppCode() {
  registerHooks({
    resolve(specifier, context, next) {
      const facility = specifier.match(/^#\/platform\/(\w+)$/)?.[1];
      if (facility) return next(`${SRC}platform/${facility}/fake.ts`, context);
      const isOurs = specifier.startsWith('./') && context.parentURL?.startsWith(SRC);
      const file = isOurs ? new URL(`${specifier}.ts`, context.parentURL) : null;
      return next(file && existsSync(file) ? file.href : specifier, context);
    },
  });
}

/** Has the clock run `factor` times as fast, for the app and the sandbox alike: their waits are most of a run. */
export function speedUp(factor: number) {
  const { Date: RealDate, setTimeout: timeout, setInterval: interval } = globalThis;
  const start = RealDate.now();
  const now = () => Math.round(start + (RealDate.now() - start) * factor);
  const lasted = performance.now.bind(performance);
  performance.now = () => lasted() * factor;
  globalThis.Date = new Proxy(RealDate, {
    construct: (_target, given) => Reflect.construct(RealDate, given.length > 0 ? given : [now()]),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  });
  const sooner =
    (real: typeof timeout | typeof interval) =>
    (run: () => void, ms = 0, ...rest: []) =>
      real(run, ms / factor, ...rest);
  Object.assign(globalThis, { setTimeout: sooner(timeout), setInterval: sooner(interval) });
}

export const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
