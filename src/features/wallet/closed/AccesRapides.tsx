import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useAgrandissement } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

export interface AccesRapide {
  cle: string;
  libelle: string;
  indice: string;
  /** The ticket without one. */
  icone?: string | undefined;
  testID: string;
  onPress: () => void;
}

const TICKET =
  'M4 7a2 2 0 0 0 2-2h12a2 2 0 0 0 2 2v3a2 2 0 0 0 0 4v3a2 2 0 0 0-2 2H6a2 2 0 0 0-2-2v-3a2 2 0 0 0 0-4zM14 5v14';
const ICON = 20;
/** Past it, a quarter of a small phone's width cuts the words. */
const LARGEST_IN_ONE_ROW = 1.1;

const GlypheTicket = ({ size, color }: { size: number; color: string }) => (
  <Svg height={size} viewBox="0 0 24 24" width={size}>
    <Path d={TICKET} fill="none" stroke={color} strokeLinecap="round" strokeLinejoin="round" strokeWidth={1.8} />
  </Svg>
);

export function AccesRapides({ acces }: { acces: readonly AccesRapide[] }) {
  const p = useRefonteV2();
  const inPairs = useAgrandissement() > LARGEST_IN_ONE_ROW;
  return (
    <View style={[styles.row, inPairs && styles.wraps]}>
      {acces.map(({ cle, libelle, indice, icone, testID, onPress }) => (
        <Touchable
          accessibilityHint={indice}
          accessibilityLabel={libelle}
          flat
          key={cle}
          onPress={onPress}
          scale="subtle"
          style={[styles.tile, { backgroundColor: p.carte, flexBasis: inPairs ? '47%' : 0 }]}
          testID={testID}
        >
          <View style={[styles.disc, { backgroundColor: p.secondaire }]}>
            {icone ? <Icon color={p.texte} name={icone} size={ICON} /> : <GlypheTicket color={p.texte} size={ICON} />}
          </View>
          <TexteV2 numberOfLines={1} style={styles.label} typo="metaFort">
            {libelle}
          </TexteV2>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: ESPACES_V2.m, marginTop: ESPACES_V2.ml, marginHorizontal: MESURES_V2.marge },
  wraps: { flexWrap: 'wrap' },
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    gap: ESPACES_V2.m,
    paddingVertical: ESPACES_V2.l,
    paddingHorizontal: ESPACES_V2.xs,
    borderRadius: RAYONS_V2.bouton,
    borderCurve: 'continuous',
  },
  disc: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: RAYONS_V2.rond },
  label: { maxWidth: '100%' },
});
