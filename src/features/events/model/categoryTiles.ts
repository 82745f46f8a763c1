import { type CategoryKey, THEMATIC_TO_CATEGORY_KEY } from '#/features/events/categories';
import type { CategoryCount } from '#/features/events/thematicCategories';
import type { EventThematic } from '#/features/events/thematics';

interface TuileDeCategorie {
  cle: CategoryKey;
  thematique: EventThematic;
  /** Of open events. */
  nombre: number;
}

/** The subjects with the most open events. */
export const tuilesDeCategories = (counts: readonly CategoryCount[], most = 6): TuileDeCategorie[] =>
  counts
    .filter(({ count }) => count > 0)
    .sort((one, other) => other.count - one.count)
    .slice(0, most)
    .map(({ key, count }) => ({ cle: THEMATIC_TO_CATEGORY_KEY[key] ?? 'autre', thematique: key, nombre: count }));
