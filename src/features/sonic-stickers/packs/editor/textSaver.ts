import type { PackFields } from '#/features/sonic-stickers/packsApi';

export type PackTexts = Required<PackFields>;

/** Sends a pack's texts, each change once and in the order typed. `send` answers whether the server took it. */
export function createTextSaver() {
  const taken: Partial<PackTexts> = {};
  let queue = Promise.resolve(true);
  return (
    field: keyof PackTexts,
    typed: string,
    stored: string,
    send: (input: Partial<PackTexts>) => Promise<boolean>,
  ) => {
    const text = typed.trim();
    queue = queue.then(async () => {
      // The cached pack learns of a saved text only later.
      if (text === (taken[field] ?? stored) || (field === 'name' && !text)) return true;
      const isTaken = await send({ [field]: text });
      if (isTaken) taken[field] = text;
      return isTaken;
    });
    return queue;
  };
}
