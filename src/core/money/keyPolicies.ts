import { generateIdempotencyKey } from '#/core/api/idempotencyKey';
import { textOf } from '#/core/api/servedRows';
import { instantDe } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import type { MoneyOutcome } from './outcome';

/** Says which requests are the same one to the server, which applies a key once however often it comes. */
export interface KeyPolicy<Asked> {
  /** `opening` is the same object for all presses of one opening of a sheet. */
  keyFor: (asked: Asked, opening: object) => string;
  /**
   * Whether the key is that of an earlier opening whose request went through after all. Who asks the same again may want
   * it once more, or not know: they are told, and the next press is a new request.
   */
  wasDone?: (asked: Asked, opening: object) => Promise<boolean>;
  /** Hears what came of a key that it gave. */
  settle?: (asked: Asked, key: string, outcome: MoneyOutcome<unknown>, opening: object) => void;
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
    keyFor: (asked, opening) => {
      const entry = keptOrNew(kept.get(opening), JSON.stringify(payloadOf(asked)));
      kept.set(opening, entry);
      return entry.key;
    },
    settle: (_asked, key, { type }, opening) => {
      if (type === 'refused' && kept.get(opening)?.key === key) kept.delete(opening);
    },
  };
}

interface Targets<Asked> {
  targetOf: (asked: Asked) => string;
  payloadOf: (asked: Asked) => unknown;
  /** Reads on the server when something was done that says the same as this request. */
  sameDone?: (asked: Asked) => Promise<readonly unknown[]>;
}

/** By how much the two clocks may disagree. */
const CLOCKS_MS = 2000;

/**
 * A target keeps its key while the payload is the same and the server has said neither yes nor no, however often the
 * sheet is closed in between. Make it once, outside any component. The next member never gets a key of this one.
 */
export function keyPerTarget<Asked>({ targetOf, payloadOf, sameDone }: Targets<Asked>) {
  const kept = new Map<string, KeptKey & { opening: object; since: number }>();
  let session = generationDeSession();
  return {
    keyFor: (asked: Asked, opening: object) => {
      if (!sessionToujours(session)) kept.clear();
      session = generationDeSession();
      const entry = keptOrNew(kept.get(targetOf(asked)), JSON.stringify(payloadOf(asked)));
      kept.set(targetOf(asked), { opening, since: serverNow(), ...entry });
      return entry.key;
    },
    wasDone: async (asked: Asked, opening: object) => {
      const entry = kept.get(targetOf(asked));
      if (!sameDone || !entry || entry.opening === opening) return false;
      entry.opening = opening;
      const times = await sameDone(asked).catch(() => []);
      return times.some((at) => (instantDe(textOf(at)) ?? 0) > entry.since - CLOCKS_MS);
    },
    settle: (asked: Asked, key: string, { type }: MoneyOutcome<unknown>) => {
      const target = targetOf(asked);
      // A late answer must not take away the key of a later request.
      if ((type === 'done' || type === 'refused') && kept.get(target)?.key === key) kept.delete(target);
    },
    forget: () => kept.clear(),
  };
}
