/*
 * Draws a count as a small filled pill. The number becomes text through formatBadgeCount, and both
 * colours come from the current theme.
 */
import { StyleSheet, View } from 'react-native';
import { formatBadgeCount } from '#/core/format/amounts';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { TexteR } from '#/ui/text/TexteR';

export function CompteNonLus({ compte }: { compte: number }) {
  const { vert, surVert } = useRefonte();
  // Zero and negative counts draw nothing at all.
  if (compte <= 0) return null;
  return (
    <View style={[styles.bulle, { backgroundColor: vert }]}>
      <TexteR couleur={surVert} maxFontSizeMultiplier={1} numberOfLines={1} style={styles.chiffres} typo="petitFort">
        {formatBadgeCount(compte)}
      </TexteR>
    </View>
  );
}

/**
 * Height and least width alike, so a longer text widens the pill without making it taller.
 */
const COTE = 20;

const styles = StyleSheet.create({
  bulle: {
    minWidth: COTE,
    height: COTE,
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ESPACES.s,
    borderRadius: RAYONS.rond,
  },
  chiffres: { fontVariant: ['tabular-nums'] },
});
