import { generateIdempotencyKey } from '#/core/api/idempotencyKey';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import type { MoneyOutcome } from './outcome';

/** Says which requests are the same one to the server, which applies a key once however often it comes. */
export interface KeyPolicy<Asked> {
  /** `intention` is the same object for all presses of one opening of a sheet. */
  keyFor: (asked: Asked, intention: object) => string;
  /** Hears what came of a key that it gave. */
  settle?: (asked: Asked, key: string, outcome: MoneyOutcome<unknown>, intention: object) => void;
}

interface KeptKey {
  signature: string;
  key: string;
}

const keptOrNew = (kept: KeptKey | undefined, signature: string): KeptKey =>
  kept?.signature === signature ? kept : { signature, key: generateIdempotencyKey() };

/** Each press is a request of its own. */
export const keyPerPress: KeyPolicy<unknown> = { keyFor: () => generateIdempotencyKey() };

/**
 * A press repeats the one before it while the sheet stays open and the payload the same. A definite refusal ends that:
 * the server would repeat its answer to the key, also when what stood in the way has gone.
 */
export function keyPerPayload<Asked>(payloadOf: (asked: Asked) => unknown): KeyPolicy<Asked> {
  const kept = new WeakMap<object, KeptKey>();
  return {
    keyFor: (asked, intention) => {
      const entry = keptOrNew(kept.get(intention), JSON.stringify(payloadOf(asked)));
      kept.set(intention, entry);
      return entry.key;
    },
    settle: (_asked, key, { type }, intention) => {
      if (type === 'refused' && kept.get(intention)?.key === key) kept.delete(intention);
    },
  };
}

interface Targets<Asked> {
  targetOf: (asked: Asked) => string;
  payloadOf: (asked: Asked) => unknown;
}

/**
 * A target keeps its key while the payload is the same and the server has said neither yes nor no, however often the
 * sheet is closed in between. Make it once, outside any component. The next member never gets a key of this one.
 */
export function keyPerTarget<Asked>({ targetOf, payloadOf }: Targets<Asked>) {
  const kept = new Map<string, KeptKey>();
  let session = generationDeSession();
  return {
    keyFor: (asked: Asked) => {
      if (!sessionToujours(session)) kept.clear();
      session = generationDeSession();
      const entry = keptOrNew(kept.get(targetOf(asked)), JSON.stringify(payloadOf(asked)));
      kept.set(targetOf(asked), entry);
      return entry.key;
    },
    settle: (asked: Asked, key: string, { type }: MoneyOutcome<unknown>) => {
      const target = targetOf(asked);
      // A late answer must not take away the key of a later request.
      if ((type === 'done' || type === 'refused') && kept.get(target)?.key === key) kept.delete(target);
    },
    forget: () => kept.clear(),
  };
}
