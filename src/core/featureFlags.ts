import { useEffect, useState } from 'react';
import { keyValue } from '#/platform/keyValue';

const DEFAULTS = { multi_outcome: false, post_image: true };

export type FeatureFlag = keyof typeof DEFAULTS;

/** Declared to the server, which then serves what they allow. */
export const ALL_CAPABILITY_FLAGS: readonly FeatureFlag[] = ['multi_outcome'];
/** Change only what this app shows and sends. */
export const ALL_LOCAL_FLAGS: readonly FeatureFlag[] = ['post_image'];
export const ALL_FLAGS = [...ALL_CAPABILITY_FLAGS, ...ALL_LOCAL_FLAGS];

type Listener = (value: boolean) => void;

const listeners = new Map<FeatureFlag, Set<Listener>>();
const keyOf = (name: FeatureFlag) => `@zebrolan_featureFlag_${name}`;

function announce(name: FeatureFlag, value: boolean) {
  for (const tell of [...(listeners.get(name) ?? [])]) {
    try {
      tell(value);
    } catch {
      // The next listener still has to hear of it.
    }
  }
}

export async function getFlag(name: FeatureFlag): Promise<boolean> {
  const stored = await keyValue.getItem(keyOf(name)).catch(() => null);
  return stored === null ? DEFAULTS[name] : stored === 'true';
}

export async function setFlag(name: FeatureFlag, value: boolean) {
  const written = keyValue.setItem(keyOf(name), String(value));
  await written.then(
    () => announce(name, value),
    () => {},
  );
}

export async function resetFlag(name: FeatureFlag) {
  const removed = keyValue.removeItem(keyOf(name));
  await removed.then(
    () => announce(name, DEFAULTS[name]),
    () => {},
  );
}

export async function resetAllFlags() {
  await Promise.all(ALL_FLAGS.map(resetFlag));
}

export function subscribeToFlag(name: FeatureFlag, listener: Listener) {
  const known = listeners.get(name) ?? new Set();
  listeners.set(name, known.add(listener));
  return () => {
    known.delete(listener);
  };
}

/** False until the stored value is read, whatever the flag's default. */
export function useFeatureFlag(name: FeatureFlag): boolean {
  const [read, setRead] = useState({ name, value: false });
  useEffect(() => {
    let isCurrent = true;
    const take = (value: boolean) => {
      if (isCurrent) setRead({ name, value });
    };
    const unsubscribe = subscribeToFlag(name, take);
    void getFlag(name).then(take);
    return () => {
      isCurrent = false;
      unsubscribe();
    };
  }, [name]);
  return read.name === name && read.value;
}
