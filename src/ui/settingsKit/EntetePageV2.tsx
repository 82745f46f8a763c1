import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BoutonRetour } from './BoutonRetour';

interface EntetePageV2Props {
  titre?: string;
  onRetour?: (() => void) | undefined;
  droite?: ReactNode;
  testIDRetour?: string;
}

/** The header of a plain page, with room for a few words at its end. */
export const EntetePageV2 = ({ titre, onRetour, droite, testIDRetour = 'page-retour' }: EntetePageV2Props) => (
  <View style={styles.entete}>
    {onRetour ? <BoutonRetour onRetour={onRetour} testID={testIDRetour} /> : <View style={styles.sansRetour} />}
    {titre ? (
      <TexteV2 accessibilityRole="header" numberOfLines={2} style={styles.titre} typo="titreSection">
        {titre}
      </TexteV2>
    ) : (
      <View style={styles.titre} />
    )}
    {droite ? <View style={styles.droite}>{droite}</View> : null}
  </View>
);

const { marge, entete } = MESURES_V2;
const BORD = 2;

const styles = StyleSheet.create({
  entete: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: entete,
    paddingLeft: BORD,
    paddingRight: marge,
  },
  // The title then stands on the edge of the page's text.
  sansRetour: { width: marge - BORD - ESPACES_V2.m },
  titre: { flex: 1, minWidth: 0, paddingVertical: ESPACES_V2.xs },
  droite: { flexShrink: 0, alignItems: 'flex-end' },
});
