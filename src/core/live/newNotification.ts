import type { QueryClient } from '@tanstack/react-query';
import { textOf } from '#/core/api/servedRows';
import { queryKeys } from '#/core/cache/queryKeys';
import { readAgain } from '#/core/cache/readAgain';
import { getNotificationsPage } from '#/core/notifications/getNotificationsPage';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toldBy } from './member';

const GATHER_MS = 300;
const { notifications } = queryKeys;

let pushes = 0;
/** The newest one that was seen here. */
let newest: string | undefined;

async function lookUp(client: QueryClient, isOver: () => boolean) {
  const count = pushes;
  pushes = 0;
  if (isOver()) return;
  try {
    const { items } = await getNotificationsPage();
    if (isOver()) return;
    const known = items.findIndex(({ id }) => id === newest);
    newest = items[0]?.id;
    // One that is told again keeps its id.
    readAgain(client, ...toldBy(items.slice(0, known > 0 ? known : count).map(({ type }) => type)));
  } catch {
    // Then whatever is on the screen may be out of date.
    if (!isOver()) readAgain(client, ...toldBy());
  }
}

/** A push may not say of what it tells: the newest notifications do, read once for a swarm of pushes. */
export function newNotification(client: QueryClient, message?: { type?: unknown } | null) {
  readAgain(client, notifications.liste, notifications.unreadCount);
  const type = textOf(message?.type);
  if (type) return readAgain(client, ...toldBy([type]));
  pushes += 1;
  if (pushes > 1) return;
  const session = generationDeSession();
  setTimeout(() => lookUp(client, () => !sessionToujours(session)), GATHER_MS);
}
