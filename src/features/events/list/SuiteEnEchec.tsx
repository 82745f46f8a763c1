import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Stands at the end of a list whose next page didn't come. */
export function SuiteEnEchec({ onReessayer }: { onReessayer: () => void }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  return (
    <View accessibilityLiveRegion="polite" style={styles.echec}>
      <TexteV2 couleur={texteSecondaire} style={styles.phrase} typo="corpsSerre">
        {t('eventList.moreFailed')}
      </TexteV2>
      <BoutonV2 libelle={t('common.retry')} onPress={onReessayer} taille="petit" />
    </View>
  );
}

const styles = StyleSheet.create({
  echec: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: 84,
    paddingHorizontal: MESURES_V2.retraitTexte,
  },
  phrase: { flex: 1 },
});
