import { useState } from 'react';
import { resolvePickerCategoryKey } from '#/features/events/pickers/pickerCategories';
import type { GroupEvent } from '#/features/leagues/activity';
import { asEvent } from '#/features/leagues/page/leagueEvent';

export const ALL_CATEGORIES = 'all';

const categoryOf = (event: GroupEvent) => resolvePickerCategoryKey(asEvent(event));

export function useEventFilters(events: readonly GroupEvent[]) {
  const [chosen, chooseCategory] = useState(ALL_CATEGORIES);
  /** Null while the search is closed. */
  const [search, setSearch] = useState<string | null>(null);
  const sought = (search ?? '').trim().toLowerCase();
  const categories = [...new Set([ALL_CATEGORIES, ...events.map(categoryOf)])];
  // The last event of the chosen category may close, and take its chip away.
  const category = categories.includes(chosen) ? chosen : ALL_CATEGORIES;
  return {
    categories,
    category,
    chooseCategory,
    search,
    setSearch,
    listed: events.filter(
      (event) =>
        (category === ALL_CATEGORIES || categoryOf(event) === category) &&
        (event.title ?? '').toLowerCase().includes(sought),
    ),
  };
}
