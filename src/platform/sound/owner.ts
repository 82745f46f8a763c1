/** Who uses the phone's microphone and loudspeaker: each goes before those that stand before it. */
const ORDER = ['player', 'recorder', 'call'] as const;

type User = (typeof ORDER)[number];

let holder: { user: User; onLost: () => unknown } | null = null;
let lettingGo: Promise<unknown> = Promise.resolve();
/** Put off until the call is over. */
let laterMode: (() => unknown) | undefined;

const waitFor = (work: unknown) => {
  lettingGo = Promise.allSettled([lettingGo, work]);
};

/** Stops whoever had it. Answers how to give it back; null while something that goes before has it. */
export function takeSound(user: User, onLost: () => unknown): (() => void) | null {
  const former = holder;
  if (former && ORDER.indexOf(former.user) > ORDER.indexOf(user)) return null;
  const own = { user, onLost };
  holder = own;
  waitFor(former?.onLost());
  return () => {
    if (holder !== own) return;
    holder = null;
    const change = laterMode;
    laterMode = undefined;
    change?.();
  };
}

/** A call goes on behind other apps, too. */
export const isInCall = () => holder?.user === 'call';

const LONGEST_WAIT_MS = 1500;

/** Once those who had it before have given the microphone back, and the phone's mode stands. A stuck one holds up no call. */
export const soundIsFree = () =>
  Promise.race([lettingGo, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT_MS))]);

/** Every mode of the sound package turns the loudspeaker on: in a call all would hear the other one. */
export function changeMode(change: () => Promise<unknown>): Promise<unknown> {
  if (isInCall()) {
    laterMode = () => change().catch(() => {});
    return Promise.resolve();
  }
  const changed = change();
  waitFor(changed);
  return changed;
}
