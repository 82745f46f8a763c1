import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useColors } from '#/design/theme/useTheme';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { spacing } from '#/design/tokens/spacing';
import { contour } from '#/design/tokens/surfaceStyles';
import { COMPOSEUR_V2 } from '#/features/chat/bubbles/bubbleTokens';
import { useConversationV2 } from '#/features/chat/bubbles/ConversationV2';

/** What differs between the two looks of the input bar. */
export function useInputBarLook(accentColor: string | undefined) {
  const p = useRefonteV2();
  const { brand, surfaces, text, role } = useColors();
  if (useConversationV2()) {
    return {
      row: [redesigned.row, { backgroundColor: p.page }],
      pill: [redesigned.pill, { backgroundColor: p.carte }],
      button: null,
      ink: p.texte,
      sendFill: p.vert,
      sendInk: p.surVert,
    };
  }
  return {
    row: [earlier.row, { backgroundColor: brand.dark }],
    pill: [earlier.pill, { backgroundColor: surfaces.card }, contour(surfaces.strong)],
    button: { backgroundColor: surfaces.card, borderRadius: RAYONS_V2.rond },
    ink: text.main,
    sendFill: accentColor ?? role.accentFill,
    sendInk: role.onAccentFill,
  };
}

const redesigned = StyleSheet.create({
  row: { gap: 2, paddingVertical: ESPACES_V2.m, paddingLeft: ESPACES_V2.xs, paddingRight: ESPACES_V2.s },
  pill: {
    gap: ESPACES_V2.m,
    paddingLeft: ESPACES_V2.lx,
    paddingRight: ESPACES_V2.xs,
    borderRadius: COMPOSEUR_V2.rayonPilule,
  },
});

const earlier = StyleSheet.create({
  row: { gap: spacing.sm, paddingVertical: spacing.sm, paddingHorizontal: spacing.md },
  pill: {
    gap: spacing.xs,
    paddingLeft: spacing.base,
    paddingRight: spacing.xs,
    borderRadius: COMPOSEUR_V2.rayonPilule,
  },
});
