/*
 * Draws a card with a square tile on the left and lines of text on the right. The caller supplies
 * the texts, the size of the tile and the icon that serves when a picture is lacking.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OptimizedImage } from '#/ui/images/OptimizedImage';

interface SummaryCardProps {
  /** Of the square tile. */
  side: number;
  /**
   * Null, absent and empty all show the icon. The same icon is also given to the image for when
   * the address leads to nothing.
   */
  picture?: string | null;
  /** Stands in the tile while there is no picture. */
  icon: ReactNode;
  testID: string;
  /** Its lines of text. */
  children: ReactNode;
}

/** What has been chosen or made so far. */
export function SummaryCard({ side, picture, icon, testID, children }: SummaryCardProps) {
  const { carte, tuile } = useRefonteV2();
  return (
    <View style={[styles.card, { backgroundColor: carte }]} testID={testID}>
      <View style={[styles.tile, { width: side, height: side, backgroundColor: tuile }]}>
        {picture ? <OptimizedImage siIntrouvable={icon} size={side} uri={picture} /> : icon}
      </View>
      <View style={styles.texts}>{children}</View>
    </View>
  );
}

/**
 * The texts take the width left beside the tile, so a long line wraps or is cut inside the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: ESPACES_V2.l,
    marginTop: ESPACES_V2.xl,
    padding: ESPACES_V2.l,
    borderRadius: RAYONS_V2.groupe,
    borderCurve: 'continuous',
  },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.bouton,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: ESPACES_V2.micro },
});
