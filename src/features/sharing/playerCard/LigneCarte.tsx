import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { withAlpha } from '#/design/images/withAlpha';
import { OBSIDIENNE } from '#/design/tokens/colors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteDeCarte } from './TexteDeCarte';

interface LigneCarteProps {
  libelle: string;
  valeur: string;
}

export const LigneCarte = ({ libelle, valeur }: LigneCarteProps) => (
  <View style={styles.ligne}>
    <TexteDeCarte couleur={OBSIDIENNE.texteSecondaire} typo="petit">
      {libelle}
    </TexteDeCarte>
    <Conduite />
    <TexteDeCarte couleur={OBSIDIENNE.texte} typo="metaGras">
      {valeur}
    </TexteDeCarte>
  </View>
);

const Conduite = () => (
  <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.conduite}>
    <Svg height={2} width="100%">
      <Line
        stroke={withAlpha(OBSIDIENNE.texte, 0.3)}
        strokeDasharray="1 2.5"
        strokeWidth={1}
        x1={1}
        x2="100%"
        y1={1}
        y2={1}
      />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  ligne: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.m },
  conduite: { flex: 1, height: 2, alignSelf: 'flex-end', marginBottom: 4 },
});
