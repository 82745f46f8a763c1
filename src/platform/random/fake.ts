import { createHash, randomBytes, randomUUID } from 'node:crypto';

export const random = {
  uuid: () => randomUUID() as string,
  bytes: (count: number) => new Uint8Array(randomBytes(count)),
};

export const sha256 = async (text: string) => createHash('sha256').update(text).digest('hex');
