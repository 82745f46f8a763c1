import * as Crypto from 'expo-crypto';

export const random = {
  uuid: () => Crypto.randomUUID(),
  bytes: (count: number): Uint8Array => Crypto.getRandomBytes(count),
};

/** In lower-case hexadecimal. */
export const sha256 = (text: string) => Crypto.digestStringAsync(Crypto.CryptoDigestAlgorithm.SHA256, text);
