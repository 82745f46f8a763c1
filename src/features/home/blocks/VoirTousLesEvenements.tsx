import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { BoutonV2 } from '#/ui/button/BoutonV2';

export function VoirTousLesEvenements({ total, onPress }: { total: number | null; onPress: () => void }) {
  const { t } = useTranslation();
  const libelle =
    total !== null && total > 0
      ? t('refonte.accueil.voirLesNEvenements', { count: total })
      : t('refonte.accueil.voirLesEvenements');
  return (
    <View style={styles.place}>
      <BoutonV2
        libelle={libelle}
        onPress={onPress}
        pleineLargeur
        taille="grand"
        testID="accueil-voir-tous"
        variante="neutre"
      />
    </View>
  );
}

const styles = StyleSheet.create({ place: { marginTop: ESPACES_V2.lx, marginHorizontal: MESURES_V2.marge } });
