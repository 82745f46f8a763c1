import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { readAfterTheFirst } from './readAgain';

/** Has everything under these keys fetched again: at once where a screen shows it, else when one does. */
export function invalidate(client: QueryClient, ...keys: QueryKey[]) {
  for (const queryKey of keys) {
    void client.invalidateQueries({ queryKey });
    readAfterTheFirst(client, queryKey);
  }
}

/** The same for these entries alone, not for what lies under them. */
export function invalidateExactly(client: QueryClient, ...keys: QueryKey[]) {
  for (const queryKey of keys) {
    void client.invalidateQueries({ queryKey, exact: true });
    readAfterTheFirst(client, queryKey, true);
  }
}
