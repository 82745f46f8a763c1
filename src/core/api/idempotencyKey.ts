/** A fresh key for one intention that moves ZUV: the server applies the intention once, however often it arrives. */
export function generateIdempotencyKey(): string {
  // The phone's engine has no `crypto`, and its Math.random repeats itself from one start to another.
  if (!globalThis.crypto?.getRandomValues) return globalThis.expo.uuidv4();
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
}
