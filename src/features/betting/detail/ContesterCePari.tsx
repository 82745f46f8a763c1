import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { echeanceBrute } from '#/core/format/deadlines';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';

interface ContesterCePariProps {
  /** Until when it can be done. */
  fin: string;
  maintenant: number;
  onPress: () => void;
}

/** A lost bet whose result can still be questioned. */
export function ContesterCePari({ fin, maintenant, onPress }: ContesterCePariProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.bloc}>
      <BoutonV2 libelle={t('betDetail.contester')} onPress={onPress} pleineLargeur taille="grand" />
      <TexteV2 align="center" couleur={texteTertiaire} typo="meta">
        {t('betDetail.resteAContester', { duree: echeanceBrute(fin, maintenant)?.court ?? '' })}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.ml, marginHorizontal: MESURES_V2.marge },
});
