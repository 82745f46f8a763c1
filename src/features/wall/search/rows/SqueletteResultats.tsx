import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { rowStyles } from './rowParts';

export const SqueletteResultats = () => (
  <EnChargement testID="wall-search-squelette">
    {[0, 1, 2].map((place) => (
      <View aria-hidden key={place} style={rowStyles.ligne}>
        <SqueletteV2 hauteur={40} largeur={40} rayon={RAYONS_V2.rond} />
        <View style={styles.barres}>
          <SqueletteV2 hauteur={14} largeur="60%" rayon={RAYONS_V2.rond} />
          <SqueletteV2 hauteur={12} largeur="85%" rayon={RAYONS_V2.rond} />
        </View>
      </View>
    ))}
  </EnChargement>
);

const styles = StyleSheet.create({ barres: { flex: 1, gap: ESPACES_V2.m } });
