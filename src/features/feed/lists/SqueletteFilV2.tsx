import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { FiletDuFil } from './FiletDuFil';

const Placeholder = () => (
  <View style={styles.post}>
    <View style={styles.head}>
      <SqueletteV2 hauteur={40} largeur={40} rayon={RAYONS_V2.rond} />
      <View style={styles.name}>
        <SqueletteV2 hauteur={14} largeur="45%" rayon={RAYONS_V2.pastille} />
        <SqueletteV2 hauteur={12} largeur="30%" rayon={RAYONS_V2.pastille} />
      </View>
    </View>
    <SqueletteV2 hauteur={14} largeur="90%" rayon={RAYONS_V2.pastille} />
    <SqueletteV2 hauteur={128} />
  </View>
);

export function SqueletteFilV2() {
  const { t } = useTranslation();
  return (
    <EnChargement accessibilityLabel={t('refonte.fil.chargementFil')} testID="fil-squelette">
      <Placeholder />
      <FiletDuFil />
      <Placeholder />
      <FiletDuFil />
      <Placeholder />
    </EnChargement>
  );
}

const styles = StyleSheet.create({
  post: { gap: ESPACES_V2.ml, padding: MESURES_V2.marge },
  head: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  name: { flex: 1, gap: ESPACES_V2.s },
});
