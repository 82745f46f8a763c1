import { getCategoryIcon, getEventCategoryKey } from '#/features/events/categories';

export const iconeDeCategorie = (categorie: string | null | undefined) =>
  getCategoryIcon(getEventCategoryKey(categorie));
