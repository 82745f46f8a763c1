import { createHmac, randomInt } from 'node:crypto';

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567';
const STEP = 30_000;

export const newSecret = () => Array.from({ length: 32 }, () => ALPHABET.charAt(randomInt(32))).join('');

function decode(secret: string) {
  const bits = Array.from(secret, (letter) => ALPHABET.indexOf(letter).toString(2).padStart(5, '0')).join('');
  return Buffer.from(bits.match(/.{8}/g)?.map((byte) => Number.parseInt(byte, 2)) ?? []);
}

/** The six digits that an authenticator app shows at that moment. */
export function totp(secret: string, at: number = Date.now()) {
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(Math.floor(at / STEP)));
  const digest = createHmac('sha1', decode(secret)).update(counter).digest();
  const offset = digest.readUInt8(digest.length - 1) & 15;
  return String((digest.readUInt32BE(offset) & 0x7fffffff) % 1_000_000).padStart(6, '0');
}

/** Phones are never quite on time: the code before and the one after count too. */
export const isTotp = (secret: string, code: string, at: number) =>
  [-STEP, 0, STEP].some((drift) => totp(secret, at + drift) === code);
