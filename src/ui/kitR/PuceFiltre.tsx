/*
 * Draws one filter as a button, with a count after its label when there is one. It keeps no state:
 * the parent says whether it is selected, and a press only reports back.
 */
import { StyleSheet } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS, RAYONS } from '#/design/tokens/layout';
import { margeTactile } from '#/ui/button/buttonLook';
import { libelleCompte } from '#/ui/controls/cible';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';

interface PuceFiltreProps {
  libelle: string;
  /**
   * Zero is shown like any other number; undefined leaves the count out.
   */
  compte?: number | undefined;
  selectionnee: boolean;
  /**
   * Called without arguments, so the press event does not reach the parent.
   */
  onPress: () => void;
  testID?: string | undefined;
}

export function PuceFiltre({ libelle, compte, selectionnee, onPress, testID }: PuceFiltreProps) {
  const set = useRefonte();
  // When selected, the count shares this ink with the label; otherwise it has its own.
  const encre = selectionnee ? set.surFiltreActif : set.surFiltreInactif;
  return (
    <Touchable
      accessibilityLabel={libelleCompte(libelle, compte)}
      accessibilityState={{ selected: selectionnee }}
      hitSlop={MARGE}
      onPress={() => onPress()}
      style={[styles.puce, { backgroundColor: selectionnee ? set.filtreActif : set.filtreInactif }]}
      testID={testID}
    >
      <TexteR couleur={encre} numberOfLines={1} typo="puce">
        {libelle}
        {compte === undefined ? null : (
          <TexteR couleur={selectionnee ? encre : set.texteTertiaire} style={styles.compte} typo="puce">
            {`  ${compte}`}
          </TexteR>
        )}
      </TexteR>
    </Touchable>
  );
}

/**
 * Worked out from the same height as the style below, so a change to one must be made to the
 * other, or the touch area no longer fits.
 */
const MARGE = margeTactile(HAUTEURS.puce);

const styles = StyleSheet.create({
  puce: {
    height: HAUTEURS.puce,
    paddingHorizontal: ESPACES.lx,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS.controle,
    borderCurve: 'continuous',
  },
  compte: { fontVariant: ['tabular-nums'] },
});
