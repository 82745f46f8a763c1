import { useTranslation } from 'react-i18next';
import { useCategories } from '#/features/events/queries/useCategories';
import { categoriesSansDoublon } from './wallFilter';

/** "All", then the served categories; nothing while there are none. */
export function useChoixDeCategorie(): { valeur: string | null; libelle: string }[] {
  const { t } = useTranslation();
  const choix = categoriesSansDoublon(useCategories().data ?? [], t);
  return choix.length > 0 ? [{ valeur: null, libelle: t('wall.filterCategoryAll') }, ...choix] : [];
}
