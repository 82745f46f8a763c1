import type { InfiniteData, QueryClient } from '@tanstack/react-query';
import { rowsOf, textOf } from '#/core/api/servedRows';
import { queryKeys } from '#/core/cache/queryKeys';

export interface Notification {
  id: string;
  type: string;
  title: string;
  message: string;
  /** The ids of what the notification points to, and its extras, as served. */
  data?: Record<string, unknown>;
  timestamp: string;
  read: boolean;
}

export interface NotificationPage {
  /** Newest first, within a page and across pages. */
  items: Notification[];
  nextCursor: string | null;
  hasMore: boolean;
  total: number;
}

type Served = Partial<Notification> & { createdAt?: string; isRead?: boolean };

export function normaliserNotification(raw: unknown): Notification {
  const { id, type, title, message, data, timestamp, createdAt, read, isRead } = (raw ?? {}) as Served;
  const rest = { timestamp: timestamp ?? createdAt ?? '', read: read ?? isRead ?? false };
  return { id, type, title, message, data, ...rest } as Notification;
}

const timeOf = ({ timestamp }: Notification) => Date.parse(timestamp);
const newestFirst = (a: Notification, b: Notification) => (timeOf(b) || 0) - (timeOf(a) || 0);

/** Replaces the rows that were served again, and takes them out of `served`. */
function refreshPage(page: NotificationPage, served: Map<string, Notification>): NotificationPage {
  if (!page.items.some(({ id }) => served.has(id))) return page;
  const items = page.items.map((row) => {
    const fresh = served.get(row.id);
    served.delete(row.id);
    return fresh ?? row;
  });
  return { ...page, items };
}

function addRows(page: NotificationPage, rows: Notification[]): NotificationPage {
  const last = page.items.at(-1);
  // Older ones stand on a later page, which paging fetches.
  const oldest = (page.hasMore && last && timeOf(last)) || Number.NEGATIVE_INFINITY;
  const added = rows.filter((row) => timeOf(row) >= oldest);
  return added.length ? { ...page, items: [...added, ...page.items].sort(newestFirst) } : page;
}

/** Folds served notifications into the cached list: known ones where they stand, new ones on the first page. */
export function fusionnerInstantane(client: QueryClient, items: readonly unknown[]) {
  if (items.length === 0) return;
  client.setQueryData<InfiniteData<NotificationPage>>(queryKeys.notifications.liste, (list) => {
    if (!list?.pages.length) return undefined;
    const rows = rowsOf(items).filter(({ id }) => textOf(id));
    const served = new Map(rows.map(normaliserNotification).map((row) => [row.id, row]));
    const [first, ...others] = list.pages.map((page) => refreshPage(page, served));
    return first && { ...list, pages: [addRows(first, [...served.values()]), ...others] };
  });
}
