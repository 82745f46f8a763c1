import { createStore } from '#/core/createStore';
import { monitoring } from '#/platform/monitoring';
import { secureStore } from '#/platform/secureStore';

/** In seconds. */
export const DELAIS_VERROU = [60, 300, 1800] as const;

export type LockDelay = (typeof DELAIS_VERROU)[number];

/** Without one the lock is off. It outlasts a sign-out. */
export interface PreferenceVerrou {
  delai: LockDelay;
}

export const estDelai = (value: unknown): value is LockDelay => DELAIS_VERROU.some((delay) => delay === value);

/** The secure store refuses other characters. */
export const cle = (userId: string) => `zebrolan_verrou_${userId.replace(/[^\w.-]/g, '_')}`;

function note(message: string, failure: unknown, more?: object) {
  const data = { message: failure instanceof Error ? failure.message : String(failure), ...more };
  monitoring.breadcrumb({ category: 'verrouApp', level: 'warning', message, data });
}

/** Synchronous: the lock is decided before anything is drawn. */
export function lirePreferenceVerrou(userId: string): PreferenceVerrou | null {
  try {
    const stored = secureStore.getItemSync(cle(userId));
    if (!stored) return null;
    const { delai } = JSON.parse(stored);
    return { delai: estDelai(delai) ? delai : DELAIS_VERROU[0] };
  } catch (failure) {
    note('préférence de verrou illisible', failure);
    return null;
  }
}

const writes = createStore(0);

export const onLockChange = writes.subscribe;

/** Null switches the lock off. Answers whether it was saved. */
export async function ecrirePreferenceVerrou(userId: string, preference: PreferenceVerrou | null) {
  try {
    const key = cle(userId);
    await (preference ? secureStore.setItem(key, JSON.stringify(preference)) : secureStore.removeItem(key));
    writes.set(writes.read() + 1);
    return true;
  } catch (failure) {
    note('préférence de verrou non écrite', failure, { active: preference !== null });
    return false;
  }
}

export const verrouActif = (userId: string | null) => userId !== null && lirePreferenceVerrou(userId) !== null;

export const doitVerrouiller = (leftAt: number | null, now: number, delay: number) =>
  leftAt !== null && now - leftAt >= delay * 1000;
