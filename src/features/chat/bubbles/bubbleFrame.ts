import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { BubbleKind } from './bubbleKind';
import type { BubbleLook } from './useBubbleLook';

/** The box around what a message shows. */
interface BubbleFrame {
  style: StyleProp<ViewStyle>;
  corners: ViewStyle;
  name: StyleProp<TextStyle>;
  /** Absent for a kind that shows no quote. */
  quote?: StyleProp<ViewStyle>;
  /** A screen reader meets the box as one thing; else what is inside speaks for it. */
  speaks: boolean;
}

export function bubbleFrame(
  kind: BubbleKind,
  look: BubbleLook,
  { isLastInGroup, isNamed }: { isLastInGroup: boolean; isNamed: boolean },
): BubbleFrame {
  const { styles, v2 } = look;
  const corners = isLastInGroup ? look.coins : look.coinsRonds;
  const backgroundColor = kind === 'deleted' ? look.supprime.fond : look.fond;
  const filled = [v2 ? styles.libre : styles.largeur, corners, { backgroundColor }];
  const padded = [filled, v2 ? styles.espaceV2 : styles.espace];
  const inside = { corners, name: [styles.nom, styles.nomDansLeCadre], quote: styles.citationDansLeCadre };
  const bare = { corners: look.coinsRonds, name: [styles.nom, styles.nomAuDessus], speaks: false };

  switch (kind) {
    case 'deleted':
      return { style: padded, corners, name: styles.nom, speaks: true };
    case 'text':
      return {
        style: padded,
        corners,
        name: styles.nom,
        quote: [styles.citationTiree, !isNamed && styles.citationEnTete],
        speaks: true,
      };
    case 'photo':
      return {
        ...inside,
        style: [filled, styles.cadrePhoto],
        quote: [inside.quote, styles.citationEtroite],
        speaks: true,
      };
    case 'voice':
      return { ...inside, style: filled, speaks: false };
    case 'stickerReply':
      return {
        corners,
        style: [filled, styles.cadreSticker],
        name: styles.nom,
        quote: styles.citationDuSticker,
        speaks: false,
      };
    case 'klash':
      return { ...bare, style: styles.pleineLargeur };
    default:
      return { ...bare, style: styles.libre };
  }
}
