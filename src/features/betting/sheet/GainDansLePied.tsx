import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { auMoins, INCONNU } from '#/features/betting/steps/gainEstime';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

/** Below it, the figures under the ruler are out of sight. */
const FENETRE_COURTE = 780;

/** Whether the gain stands over the button, where it is seen without scrolling. */
export function useGainDansLePied() {
  const { height } = useWindowDimensions();
  const tresGrand = useTexteTresGrand();
  // Very large, it would hide the ruler.
  return height < FENETRE_COURTE && !tresGrand;
}

export function GainDansLePied({ net }: { net: number | null }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const libelle = t('refonte.pari.gainNet');
  const valeur = net === null ? INCONNU : auMoins(net, t);
  return (
    <View
      accessibilityLabel={t('refonte.pari.optionA11y', { libelle, valeur })}
      accessibilityLiveRegion="polite"
      accessible
      style={styles.ligne}
    >
      <TexteV2 couleur={texteSecondaire}>{libelle}</TexteV2>
      <TexteV2 typo="gainPossible">{valeur}</TexteV2>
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
    marginHorizontal: RETRAIT,
  },
});
