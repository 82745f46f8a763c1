import { StyleSheet } from 'react-native';
import type { Palette } from '#/design/palette/palette';
import { radiusV2, VIGNETTE } from '#/design/palette/radiusV2';
import { createThemedStyles } from '#/design/theme/createThemedStyles';
import { bodyFont } from '#/design/tokens/fonts';
import { controle, margeEcran } from '#/design/tokens/spacing';
import { fs } from '#/design/tokens/typeScale';

/** The search field of pickers, which other screens take over. */
export const RECHERCHE = {
  hauteur: controle(38),
  rayon: radiusV2.inner,
  paddingH: 12,
  gap: 9,
  icone: 16,
  corps: 12,
  retrait: margeEcran(),
};

const PUCE = 30;

export const creerStyles = createThemedStyles(({ role, text, brand }: Palette, isDark) =>
  StyleSheet.create({
    liste: { flex: 1 },
    recherche: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: RECHERCHE.gap,
      height: RECHERCHE.hauteur,
      marginHorizontal: RECHERCHE.retrait,
      paddingHorizontal: RECHERCHE.paddingH,
      borderRadius: RECHERCHE.rayon,
      borderCurve: 'continuous',
      backgroundColor: brand.elevated,
    },
    champ: {
      flex: 1,
      paddingVertical: 0,
      outlineWidth: 0,
      color: text.main,
      fontFamily: bodyFont(isDark),
      fontSize: fs(RECHERCHE.corps),
    },
    rail: { flexGrow: 0, height: PUCE, marginTop: 10 },
    puces: { gap: 8, paddingHorizontal: RECHERCHE.retrait },
    puce: {
      height: PUCE,
      justifyContent: 'center',
      paddingHorizontal: 12,
      borderRadius: radiusV2.pill,
      backgroundColor: brand.elevated,
    },
    puceChoisie: { backgroundColor: role.accentFill },
    etat: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
    rangees: { paddingTop: 8, paddingBottom: 24 },
    rangee: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 64,
      paddingVertical: 8,
    },
    vignette: {
      width: VIGNETTE.largeur,
      height: VIGNETTE.hauteur,
      borderRadius: VIGNETTE.rayon,
      borderCurve: 'continuous',
      alignItems: 'center',
      justifyContent: 'center',
    },
    textes: { flex: 1, gap: 2 },
  }),
);
