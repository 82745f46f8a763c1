import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

export const COMPOSANTS_PRONOSTICS = { derniers: 8, entreSections: MESURES_V2.sections + ESPACES_V2.xs };

interface Props {
  titre: string;
  droite?: string;
  /** Space above. */
  haut?: number;
  testID?: string;
}

export function EnTeteSection({ titre, droite, haut = COMPOSANTS_PRONOSTICS.entreSections, testID }: Props) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={[styles.ligne, { marginTop: haut }]} testID={testID}>
      <TexteV2 accessibilityRole="header" style={styles.souple} typo="titreDialogue">
        {titre}
      </TexteV2>
      {droite ? (
        <TexteV2 couleur={texteTertiaire} style={styles.souple} typo="meta">
          {droite}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.ml,
    marginBottom: ESPACES_V2.ml,
  },
  souple: { flexShrink: 1 },
});
