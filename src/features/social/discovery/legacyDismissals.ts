import { parseApiError } from '#/core/api/apiErrors';
import { listOf } from '#/core/api/servedRows';
import { keyValue } from '#/platform/keyValue';
import { dismissDiscoverSuggestion } from './discoveryApi';

export const MIGRATION_MAX = 20;

/** Where earlier versions kept an account's dismissals. It outlasts a sign-out: the server may not know them yet. */
export const cleAncienStockage = (accountId: string) => `@zebrolan_suggestions_ecartees:${accountId}`;

const estPassager = (failure: unknown) =>
  ['network', 'timeout', 'rate_limit', 'server'].includes(parseApiError(failure).type);

export async function lireAncienStockage(accountId: string): Promise<string[]> {
  try {
    const stored = await keyValue.getItem(cleAncienStockage(accountId));
    return listOf(JSON.parse(stored || '[]')).filter((id) => typeof id === 'string');
  } catch {
    return [];
  }
}

/** Hands the latest of them to the server, and answers those that stay hidden: the sent ones, then the held-back ones. */
export async function migrerAncienStockage(
  accountId: string,
  legacy: readonly string[],
  served: ReadonlySet<string>,
  isCurrent: () => boolean,
): Promise<string[]> {
  if (legacy.length === 0) return [];
  const migrated: string[] = [];
  const heldBack: string[] = [];
  for (const id of legacy.filter((one) => !served.has(one)).slice(-MIGRATION_MAX)) {
    if (!isCurrent()) return migrated;
    try {
      await dismissDiscoverSuggestion(id);
      migrated.push(id);
    } catch (failure) {
      if (estPassager(failure)) heldBack.push(id);
    }
  }
  // A request that a sign-out cut short says nothing about its entry.
  if (!isCurrent()) return migrated;
  const key = cleAncienStockage(accountId);
  await (heldBack.length > 0 ? keyValue.setItem(key, JSON.stringify(heldBack)) : keyValue.removeItem(key)).catch(
    () => {},
  );
  return [...migrated, ...heldBack];
}
