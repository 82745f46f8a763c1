import { StyleSheet, View } from 'react-native';
import { withAlpha } from '#/design/images/withAlpha';
import { OBSIDIENNE } from '#/design/tokens/colors';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { PointsDeConduite } from '#/ui/controls/PointsDeConduite';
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
    <PointsDeConduite couleur={POINTS} />
    <TexteDeCarte couleur={OBSIDIENNE.texte} typo="metaGras">
      {valeur}
    </TexteDeCarte>
  </View>
);

const POINTS = withAlpha(OBSIDIENNE.texte, 0.3);

const styles = StyleSheet.create({
  ligne: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.m },
});
