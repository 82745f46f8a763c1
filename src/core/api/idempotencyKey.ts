import { random } from '#/platform/random';

/** A fresh key for one intention that moves ZUV: the server applies the intention once, however often it arrives. */
export function generateIdempotencyKey(): string {
  // Not Math.random: on the phone it repeats itself from one start to another.
  return Array.from(random.bytes(16), (byte) => byte.toString(16).padStart(2, '0')).join('');
}
