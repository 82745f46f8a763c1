import type { PackFields } from '#/features/sonic-stickers/packsApi';

export type PackTexts = Required<PackFields>;

interface Sending {
  text: string;
  isTaken: Promise<boolean>;
}

/**
 * Sends a pack's texts, each change once. `send` answers whether the server took it. It is called at once, also while an
 * older text is on its way: what is pressed next goes out after it.
 */
export function createTextSaver() {
  const taken: Partial<PackTexts> = {};
  const underWay: Partial<Record<keyof PackTexts, Sending>> = {};
  return async (
    field: keyof PackTexts,
    typed: string,
    stored: string,
    send: (input: Partial<PackTexts>) => Promise<boolean>,
  ) => {
    const text = typed.trim();
    const before = underWay[field];
    if (field === 'name' && !text) return true;
    if (before?.text === text) return before.isTaken;
    // The cached pack learns of a saved text only later.
    if (!before && text === (taken[field] ?? stored)) return true;
    const sending = { text, isTaken: send({ [field]: text }) };
    underWay[field] = sending;
    const isTaken = await sending.isTaken;
    if (isTaken) taken[field] = text;
    if (underWay[field] === sending) delete underWay[field];
    return isTaken;
  };
}
