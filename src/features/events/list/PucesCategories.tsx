import { useTranslation } from 'react-i18next';
import { THEMATICS } from '#/features/events/thematics';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import type { ParametresDeListe } from './eventsListQuery';
import { libelleDeCategorie } from './routeParams';
import { useCompteursCategories } from './useCompteursCategories';

type Categorie = ParametresDeListe['categorie'];

interface PucesCategoriesProps {
  categorie: Categorie;
  onChoisir: (categorie: Categorie) => void;
  actif: boolean;
}

/** What is none of the others comes last. */
const ORDRE = [...THEMATICS.filter((key) => key !== 'OTHER'), 'OTHER'] as const;

/** The subjects that have something to show. */
export function PucesCategories({ categorie, onChoisir, actif }: PucesCategoriesProps) {
  const { t } = useTranslation();
  const compteurs = useCompteursCategories(actif);
  const montrees = ORDRE.filter((key) => key === categorie || !compteurs || (compteurs.get(key) ?? 0) > 0);
  const choix: Categorie[] = ['tout', ...montrees];
  return (
    <RangeePucesV2 choisie={choix.indexOf(categorie)} cibleComplete>
      {choix.map((cle) => (
        <PuceV2
          choisie={cle === categorie}
          key={cle}
          libelle={cle === 'tout' ? t('common.all') : libelleDeCategorie(cle, t)}
          onPress={() => onChoisir(cle)}
        />
      ))}
    </RangeePucesV2>
  );
}
