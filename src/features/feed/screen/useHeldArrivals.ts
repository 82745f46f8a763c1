import { useState } from 'react';

interface Source {
  dataUpdatedAt: number;
  isStale: boolean;
  isPlaceholderData: boolean;
}

interface Rules<Item> {
  /** What the list was asked for. */
  view: string;
  /** How often what was held has been let in. */
  refreshes: number;
  keyOf: (item: Item) => string;
  /** The member's own shows at once. */
  isOwn: (item: Item) => boolean;
}

const UNREAD = { view: '', refreshes: 0, keys: new Set<string>(), readAt: 0, isProvisional: false };

/**
 * A list that is fetched again in the background, without what has arrived above the items that were there: it would
 * push everything that the member is reading. `readAt` is when the top that is shown was fetched.
 */
export function useHeldArrivals<Item>(items: Item[], source: Source, rules: Rules<Item>) {
  const { view, refreshes, keyOf, isOwn } = rules;
  const { dataUpdatedAt, isStale, isPlaceholderData } = source;
  const [known, setKnown] = useState(UNREAD);
  const isSameView = known.view === view;
  const hasGivenWay = known.isProvisional && known.readAt !== dataUpdatedAt;
  const holds = isSameView && known.refreshes === refreshes && !hasGivenWay;
  const first = holds ? items.findIndex((item) => known.keys.has(keyOf(item))) : -1;
  if (first < 0 && items.length > 0) {
    // What was saved on the device, or belongs to the filter before, gives way to the first answer.
    const isProvisional = (isStale || isPlaceholderData) && (known.isProvisional || !isSameView);
    setKnown({ view, refreshes, keys: new Set(items.map(keyOf)), readAt: dataUpdatedAt, isProvisional });
  }
  const held = items.slice(0, Math.max(0, first)).filter((item) => !isOwn(item));
  return { shown: held.length > 0 ? items.filter((item) => !held.includes(item)) : items, held, readAt: known.readAt };
}
