import { StyleSheet } from 'react-native';
import type { Palette } from '#/design/palette/palette';
import { createThemedStyles } from '#/design/theme/createThemedStyles';
import { bodyFont, bodyItalicFont, fontFamily } from '#/design/tokens/fonts';
import { spacing } from '#/design/tokens/spacing';
import { styleTexteV2 } from '#/design/tokens/textRoles';
import { fs } from '#/design/tokens/typeScale';
import { EMOJI_FACE } from '#/ui/text/emojiFace';
import { BULLE_V2 } from './bubbleTokens';

/** Of the earlier look. */
export const BULLE_RAYON = 16;
export const ESPACE_BULLE = 10;

export const COTE_AVATAR = 32;
export const COTE_PHOTO = 220;

/** The rim between a bubble's edge and a quote or a photo in it. */
const LISERE = spacing.xs;
/** A pill lies 14 over what stands above it, which would hide the time. */
const SOUS_LES_REACTIONS = 9;

function buildChatBubbleStyles(colors: Palette, isDark: boolean) {
  return StyleSheet.create({
    rangee: { flexDirection: 'row', alignItems: 'flex-end' },
    soulevee: { opacity: 0 },
    finDeRafale: { paddingBottom: spacing.md + 2 },
    dansLaRafale: { paddingBottom: spacing.xs + 2 },
    finDeRafaleV2: { paddingBottom: BULLE_V2.ecartGroupe },
    dansLaRafaleV2: { paddingBottom: BULLE_V2.ecartRafale },
    placeAvatar: { width: COTE_AVATAR, marginRight: spacing.sm },
    colonneMienne: { flex: 1, minWidth: 0, marginLeft: 'auto', alignItems: 'flex-end' },
    colonneSienne: { flex: 1, minWidth: 0, alignItems: 'flex-start' },
    avecReactions: { marginBottom: SOUS_LES_REACTIONS },

    largeur: { maxWidth: '85%' },
    /** Of the column: a browser would let a quote of one line push the bubble itself over the edge of a narrow phone. */
    colonneV2: { maxWidth: BULLE_V2.largeurMax },
    pleineLargeur: { alignSelf: 'stretch' },
    libre: { maxWidth: '100%' },
    espace: { padding: ESPACE_BULLE },
    espaceV2: { paddingHorizontal: BULLE_V2.rembourrageH, paddingVertical: BULLE_V2.rembourrageV },
    cadrePhoto: { width: COTE_PHOTO, overflow: 'hidden' },
    cadreSticker: { padding: spacing.sm, paddingBottom: 0 },
    appuyee: { opacity: 0.9 },

    nom: { fontFamily: fontFamily.medium, fontSize: fs(12.5), lineHeight: 18, letterSpacing: -0.1, marginBottom: 4 },
    nomDansLeCadre: { paddingTop: BULLE_V2.rembourrageV, paddingHorizontal: BULLE_V2.rembourrageH },
    nomAuDessus: { marginLeft: 6 },
    citationTiree: { marginHorizontal: -6 },
    citationEnTete: { marginTop: -2 },
    citationDansLeCadre: { marginTop: LISERE, marginHorizontal: LISERE },
    citationDuSticker: { marginTop: -LISERE, marginHorizontal: -LISERE },
    citationEtroite: { minWidth: 0 },

    texte: { fontFamily: bodyFont(isDark), fontSize: fs(14), lineHeight: 20, letterSpacing: -0.2 },
    texteV2: styleTexteV2('corps', isDark),
    /** Light ink on a dark fill looks heavy enough by day too. */
    surFondSombre: { fontFamily: fontFamily.regular },
    italique: { fontFamily: bodyItalicFont(isDark) },
    emoji: { ...EMOJI_FACE, fontSize: fs(21), lineHeight: 25 },
    legende: { fontSize: fs(13.5), marginTop: spacing.xs, marginHorizontal: spacing.sm, marginBottom: spacing.sm },
    photo: { width: COTE_PHOTO, height: COTE_PHOTO, backgroundColor: colors.surfaces.subtle },
    sansPhoto: {
      width: COTE_PHOTO,
      height: COTE_PHOTO,
      alignItems: 'center',
      justifyContent: 'center',
      gap: spacing.sm,
    },
    auCentre: { alignSelf: 'center' },
    stickers: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.xs },

    heure: { fontFamily: fontFamily.medium, fontSize: 12, lineHeight: 15, fontVariant: ['tabular-nums'] },
    ligneHeure: { flexDirection: 'row', alignItems: 'center' },
    heureFlottante: { position: 'absolute', bottom: 4, right: 8, gap: 1 },
    heureFlottanteV2: { position: 'absolute', bottom: 6, right: BULLE_V2.rembourrageH - 2 },
    heureSurPhoto: {
      position: 'absolute',
      bottom: 6,
      right: 6,
      paddingHorizontal: 7,
      paddingVertical: 2,
      borderRadius: 10,
      backgroundColor: colors.onPhoto.chip,
    },
    heureDessous: { marginVertical: spacing.xs, marginHorizontal: spacing.xs },
    aDroite: { alignSelf: 'flex-end' },
  });
}

export const getChatBubbleStyles = createThemedStyles(buildChatBubbleStyles);

export type ChatBubbleStyles = ReturnType<typeof buildChatBubbleStyles>;

/** The gap under a row. */
export function rafale(v2: boolean, derniere: boolean, styles: ChatBubbleStyles) {
  if (v2) return derniere ? styles.finDeRafaleV2 : styles.dansLaRafaleV2;
  return derniere ? styles.finDeRafale : styles.dansLaRafale;
}
