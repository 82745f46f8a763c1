import { useTranslation } from 'react-i18next';
import { libelleCategorie } from '#/features/events/categories';
import type { tuilesDeCategories } from '#/features/events/model/categoryTiles';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { Section } from './Section';

type Tuile = ReturnType<typeof tuilesDeCategories>[number];

export function ParCategorie({ tuiles, onOuvrir }: { tuiles: readonly Tuile[]; onOuvrir: (tuile: Tuile) => void }) {
  const { t } = useTranslation();
  if (tuiles.length === 0) return null;
  return (
    <Section titre={t('refonte.accueil.parCategorie')}>
      <RangeePucesV2 cibleComplete>
        {tuiles.map((tuile) => (
          <PuceV2
            compte={tuile.nombre}
            key={tuile.thematique}
            libelle={libelleCategorie(tuile.cle, t)}
            onPress={() => onOuvrir(tuile)}
          />
        ))}
      </RangeePucesV2>
    </Section>
  );
}
