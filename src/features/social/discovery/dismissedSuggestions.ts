import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { createStore } from '#/core/createStore';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { useSession } from '#/core/session/SessionContext';
import {
  dismissDiscoverSuggestion,
  getDismissedDiscoverSuggestions,
  undoDismissDiscoverSuggestion,
} from './discoveryApi';
import { lireAncienStockage, migrerAncienStockage } from './legacyDismissals';

export const PLAFOND_ECARTEES = 500;

/** One account in one session. */
interface Owner {
  accountId: string;
  generation: number;
  isLoaded: boolean;
  loading?: Promise<void>;
  /** What was dismissed (true) or restored (false) before the server's list came. */
  gestures: Map<string, boolean>;
  /** By member: the latest request under way, and what the server holds as far as it has answered. */
  sending: Map<string, { last: Promise<void>; isServed: boolean }>;
}

const NOBODY: ReadonlySet<string> = new Set();
/** Oldest first. */
const dismissed = createStore(NOBODY);
let owner: Owner | undefined;

const toujours = (one: Owner) => one === owner && sessionToujours(one.generation);
const capped = (ids: string[]) => new Set([...new Set(ids)].slice(-PLAFOND_ECARTEES));
const avec = (id: string) => capped([...dismissed.read(), id]);
const sans = (id: string) => new Set([...dismissed.read()].filter((one) => one !== id));

async function load(mine: Owner) {
  const legacy = await lireAncienStockage(mine.accountId);
  if (!toujours(mine)) return;
  if (legacy.length > 0) {
    dismissed.set(capped([...legacy.filter((id) => mine.gestures.get(id) !== false), ...dismissed.read()]));
  }
  const served = await getDismissedDiscoverSuggestions().catch(() => undefined);
  if (!served || !toujours(mine)) return;
  const wanted = await migrerAncienStockage(mine.accountId, legacy, new Set(served), () => toujours(mine));
  if (!toujours(mine)) return;
  const ids = new Set([...served.reverse(), ...wanted]);
  for (const [id, isDismissed] of mine.gestures) {
    if (isDismissed) ids.add(id);
    else ids.delete(id);
  }
  mine.gestures.clear();
  mine.isLoaded = true;
  dismissed.set(ids);
}

/** Never rejects: after a failed load, the next call tries again. */
export function chargerEcartees(accountId: string): Promise<void> {
  if (owner?.accountId !== accountId || !toujours(owner)) {
    owner = { accountId, generation: generationDeSession(), isLoaded: false, gestures: new Map(), sending: new Map() };
    dismissed.reset();
  }
  const mine = owner;
  if (mine.isLoaded) return Promise.resolve();
  mine.loading ??= load(mine).finally(() => {
    mine.loading = undefined;
  });
  return mine.loading;
}

function show(mine: Owner, id: string, isDismissed: boolean) {
  if (!mine.isLoaded) mine.gestures.set(id, isDismissed);
  dismissed.set(isDismissed ? avec(id) : sans(id));
}

async function change(id: string, isDismissed: boolean) {
  const mine = owner;
  if (!mine || !toujours(mine) || dismissed.read().has(id) === isDismissed) return;
  show(mine, id, isDismissed);

  // One after the other: an undo that overtook its dismissal would leave the member dismissed on the server.
  const line = mine.sending.get(id) ?? { last: Promise.resolve(), isServed: !isDismissed };
  const send = async () => {
    if (!toujours(mine)) return;
    await (isDismissed ? dismissDiscoverSuggestion(id) : undoDismissDiscoverSuggestion(id));
    line.isServed = isDismissed;
  };
  const request = line.last.then(send, send);
  line.last = request;
  mine.sending.set(id, line);
  try {
    await request;
  } catch (failure) {
    if (!toujours(mine)) return;
    if (line.last === request) show(mine, id, line.isServed);
    throw failure;
  } finally {
    if (line.last === request) mine.sending.delete(id);
  }
}

/** Hides the member at once. A failure shows them again, and reaches the caller. */
export const ecarterSuggestion = (id: string) => change(id, true);

export const annulerEcart = (id: string) => change(id, false);

export const ecarteesEnMemoire = dismissed.read;

export function reinitialiserEcartees() {
  owner = undefined;
  dismissed.reset();
}

export function useSuggestionsEcartees(accountId: string | undefined): ReadonlySet<string> {
  useEffect(() => {
    if (accountId) void chargerEcartees(accountId);
  }, [accountId]);
  return useSyncExternalStore(dismissed.subscribe, () =>
    owner && owner.accountId === accountId && toujours(owner) ? dismissed.read() : NOBODY,
  );
}

/** Whether a suggested member stays: every surface that suggests members filters with it. */
export function useGardeSuggestions() {
  const ids = useSuggestionsEcartees(useSession().user?.id);
  return useMemo(() => (profile: { id: string }) => !ids.has(profile.id), [ids]);
}

export function useSuggestionsGardees<Profile extends { id: string }>(profiles: readonly Profile[] | undefined) {
  const stays = useGardeSuggestions();
  return useMemo(() => (profiles ?? []).filter(stays), [profiles, stays]);
}
