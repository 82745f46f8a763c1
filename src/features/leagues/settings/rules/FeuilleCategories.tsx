import { useTranslation } from 'react-i18next';
import { useCategoriesThematiques } from '#/features/events/queries/useCategories';
import { libelleThematique } from '#/features/events/thematicCategories';
import type { EventThematic } from '#/features/events/thematics';
import { FeuilleV2 } from '#/ui/sheets/FeuilleV2';
import { GroupeDeFeuille, RangeeChoix, type RuleSheet, SheetNote, Terminer, useWorkingCopy } from './sheetParts';

interface FeuilleCategoriesProps extends RuleSheet<EventThematic[]> {
  choisies: EventThematic[];
}

export function FeuilleCategories({ visible, choisies, onFermer, onValider }: FeuilleCategoriesProps) {
  const { t, i18n } = useTranslation();
  const categories = useCategoriesThematiques();
  const [keys, setKeys] = useWorkingCopy(choisies, visible);
  const toggle = (key: EventThematic) =>
    setKeys((chosen) => (chosen.includes(key) ? chosen.filter((other) => other !== key) : [...chosen, key]));
  return (
    <FeuilleV2
      hauteur={0.85}
      onClose={onFermer}
      piedFixe={<Terminer onPress={() => onValider(keys)} testID="ligue-categories-valider" />}
      titre={t('groups.categoriesRow')}
      visible={visible}
    >
      <SheetNote>{t('groups.categoriesHint')}</SheetNote>
      <GroupeDeFeuille>
        {categories.map((category) => (
          <RangeeChoix
            choisie={keys.includes(category.key)}
            key={category.key}
            onPress={() => toggle(category.key)}
            plusieurs
            testID={`ligue-categorie-${category.key}`}
            titre={libelleThematique(category, i18n.language)}
          />
        ))}
      </GroupeDeFeuille>
    </FeuilleV2>
  );
}
