import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { PuceV2 } from '#/ui/controls/PuceV2';
import { RangeePucesV2 } from '#/ui/controls/RangeePucesV2';
import { FILTRES, type FiltreDecouvrir } from './rails/railElements';

interface Props {
  actif: FiltreDecouvrir;
  onChoisir: (filtre: FiltreDecouvrir) => void;
}

export const PucesDecouvrir = memo(function PucesDecouvrir({ actif, onChoisir }: Props) {
  const { t } = useTranslation();
  return (
    <RangeePucesV2 cibleComplete>
      {FILTRES.map((filtre) => (
        <PuceV2
          choisie={filtre === actif}
          key={filtre}
          libelle={t(`discover.filtres.${filtre}`)}
          onPress={() => onChoisir(filtre)}
          testID={`decouvrir-puce-${filtre}`}
        />
      ))}
    </RangeePucesV2>
  );
});
