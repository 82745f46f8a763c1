import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { groupFrame, ROW_AVATAR, rowStyles } from './groupFrame';

export function SqueletteAmis({ lignes }: { lignes: number }) {
  const colours = useRefonteV2();
  const places = Array.from({ length: lignes }, (_, index) => index + 1);
  return (
    <EnChargement style={styles.group} testID="amis-squelette">
      {places.map((place) => (
        <View
          aria-hidden
          key={place}
          style={[
            groupFrame({ premiere: place === 1, derniere: place === lignes }, colours),
            rowStyles.line,
            rowStyles.padded,
          ]}
        >
          <SqueletteV2 hauteur={ROW_AVATAR} largeur={ROW_AVATAR} rayon={RAYONS_V2.rond} />
          <View style={styles.bars}>
            <SqueletteV2 hauteur={14} largeur="55%" />
            <SqueletteV2 hauteur={12} largeur="40%" />
          </View>
        </View>
      ))}
    </EnChargement>
  );
}

const styles = StyleSheet.create({ group: { marginTop: ESPACES_V2.lx }, bars: { flex: 1, gap: ESPACES_V2.m } });
