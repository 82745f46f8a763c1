import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { Precision } from './Precision';

interface AnnulationProps {
  /** What it costs. */
  precision: string;
  onPress: () => void;
}

/** The way out of a bet that still waits. */
export function Annulation({ precision, onPress }: AnnulationProps) {
  const { t } = useTranslation();
  return (
    <View>
      <BoutonV2
        accessibilityHint={precision}
        libelle={t('refonte.pari.resultat.annuler')}
        onPress={onPress}
        pleineLargeur
        taille="grand"
        testID="pari-annuler-ouvrir"
        variante="texte"
      />
      <Precision cachee texte={precision} />
    </View>
  );
}
