import { StyleSheet, type TextStyle } from 'react-native';
import type { Palette } from '#/design/palette/palette';
import { sepWidth, tracking } from '#/design/palette/separators';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { borderRadius, margeEcran, spacing } from '#/design/tokens/spacing';
import { SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import { fs, type TextStyleV2 } from '#/design/tokens/typeScale';
import { createC } from './eventDetailValues';

type Couleurs = ReturnType<typeof createC>;
type Refonte = RefonteV2Colors | null | undefined;

const SUR_PHOTO = {
  entete: 'rgba(0, 0, 0, 0.40)',
  bouton: 'rgba(0,0,0,0.42)',
  categorie: 'rgba(255, 255, 255, 0.16)',
  liseret: 'rgba(255, 255, 255, 0.22)',
  ombreTitre: 'rgba(0, 0, 0, 0.45)',
};

const rangee = { flexDirection: 'row', alignItems: 'center' } as const;
const chiffres: TextStyle = { fontVariant: ['tabular-nums'] };
const carre = (cote: number) => ({ ...rangee, width: cote, height: cote, justifyContent: 'center' as const });
const texte = (taille: number, color: string, fontWeight: '400' | '600' | '700' = '400') => ({
  fontSize: fs(taille),
  color,
  fontWeight,
});

const pageEtEntete = ({ bg }: Couleurs) =>
  ({
    container: { flex: 1, backgroundColor: bg },
    scroll: { flex: 1 },
    scrollContent: { paddingBottom: spacing['2xl'] },
    statusBarBg: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 9, backgroundColor: bg },
    headerSafe: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 10 },
    headerRow: { ...rangee, justifyContent: 'space-between', paddingHorizontal: spacing.base },
    headerRightBtns: { ...rangee, gap: spacing.sm },
    headerBtn: { ...carre(42), borderRadius: 21, backgroundColor: SUR_PHOTO.entete },
    heroShadowWrap: {},
  }) as const;

function heros(c: Couleurs, colors: Palette, set: Refonte, titre: TextStyleV2 | undefined) {
  const bouton = set
    ? { height: 32, borderRadius: RAYONS_V2.bouton, backgroundColor: SUR_IMAGE_V2.boutonRondDense }
    : { height: 34, borderRadius: 17, backgroundColor: SUR_PHOTO.bouton };
  const encre = set ? SUR_IMAGE_V2.texte : c.textW;
  const cadre = { overflow: 'hidden', backgroundColor: colors.brand.surface } as const;
  return {
    heroContainer: { ...cadre, ...(set ? { height: 274 } : { aspectRatio: 1.5 }) },
    heroContainerCompact: { ...cadre, ...(set ? { height: 167 } : { aspectRatio: 7 / 3 }) },
    heroTopRow: { ...rangee, position: 'absolute', top: set ? 10 : 0, left: spacing.md, right: spacing.md, zIndex: 4 },
    heroActions: { ...rangee, gap: spacing.sm },
    heroIconBtn: { ...carre(bouton.height), ...bouton },
    heroDefiBtn: { ...rangee, ...bouton, gap: spacing.xs, paddingHorizontal: spacing.md },
    heroDefiTexte: texte(13, encre, '600'),
    heroImage: StyleSheet.absoluteFill,
    heroImageCalque: StyleSheet.absoluteFill,
    chatCalque: StyleSheet.absoluteFill,
    heroGradient: { position: 'absolute', left: 0, right: 0, bottom: 0, height: set ? '68%' : '100%' },
    heroBottomRow: { position: 'absolute', left: spacing.base, right: spacing.base, bottom: spacing.md },
    badges: { ...rangee, gap: spacing.sm },
    categoryBadge: {
      ...rangee,
      paddingHorizontal: spacing.sm,
      borderRadius: borderRadius.sm,
      backgroundColor: SUR_PHOTO.categorie,
      borderWidth: sepWidth(StyleSheet.hairlineWidth),
      borderColor: SUR_PHOTO.liseret,
    },
    heroTitle: {
      ...(titre ?? { fontSize: 16, lineHeight: 21, letterSpacing: tracking(-0.3) }),
      color: set ? SUR_IMAGE_V2.texte : colors.role.onSurfaceText,
      textShadowColor: SUR_PHOTO.ombreTitre,
      textShadowOffset: { width: 0, height: 1 },
      textShadowRadius: 4,
    },
  } as const;
}

function cartes(c: Couleurs, colors: Palette, set: Refonte) {
  const marge = set ? { marginHorizontal: margeEcran() } : {};
  const issue = set
    ? { height: 48, backgroundColor: set.carte, borderRadius: RAYONS_V2.bouton }
    : { padding: spacing.md, backgroundColor: colors.surfaces.subtle, borderRadius: borderRadius.md };
  const description = texte(set ? 12.5 : 13.5, c.textM);
  const enLigne = { ...rangee, alignItems: 'baseline' } as const;
  return {
    issueSection: { gap: spacing.sm },
    issueRow: { ...rangee, gap: spacing.sm },
    issueBtn: { ...rangee, ...issue, flex: 1, justifyContent: 'center' },
    marketCard: set ? { ...marge, padding: 12, backgroundColor: set.carte, borderRadius: RAYONS_V2.groupe } : {},
    contentCard: marge,
    blocRepartition: marge,
    descHeader: texte(set ? 13 : 14.5, c.textW, '600'),
    descBody: { ...description, lineHeight: set ? 19 : 20.5 },
    descMoreRow: { ...(set ? enLigne : rangee), marginTop: spacing.xs },
    descInlineRow: enLigne,
    descBodyInline: { ...description, flex: 1 },
    descMoreInline: texte(12.5, c.textW, '600'),
    descMoreRowInline: { ...enLigne, gap: spacing.xs },
    descMore: texte(12.5, c.textW, '600'),
    detailRowsWrap: { marginTop: spacing.sm },
    detailRow: { ...rangee, justifyContent: 'space-between', paddingVertical: spacing.sm },
    detailRowBorder: { borderTopWidth: sepWidth(StyleSheet.hairlineWidth), borderTopColor: c.border },
    detailKey: texte(13.5, c.textM),
    detailValue: { ...texte(13.5, c.textW), ...chiffres },
  } as const;
}

const graphes = (c: Couleurs) =>
  ({
    periodPills: { ...rangee, gap: 2, padding: 2, borderRadius: borderRadius.sm, backgroundColor: c.inset },
    periodPill: { paddingHorizontal: spacing.sm, paddingVertical: spacing.xs, borderRadius: borderRadius.sm },
    periodPillActive: { backgroundColor: c.surface },
    periodPillText: texte(11.5, c.textM),
    periodPillTextActive: texte(11.5, c.textW, '700'),
    repTitle: texte(14.5, c.textW, '600'),
    repTitleRow: { ...rangee, justifyContent: 'space-between' },
    legendRow: { ...rangee, gap: spacing.sm },
    legendDot: { width: 10, height: 10, borderRadius: 3 },
    legendName: texte(12.5, c.textW, '600'),
    legendIssueDot: { width: 6.5, height: 6.5, borderRadius: 3.25 },
    legendMeta: { ...texte(11.5, c.textM), ...chiffres },
    legendRowsCol: { flex: 1, gap: spacing.sm },
    chartSection: { marginTop: spacing.md },
    chartSectionLabel: texte(10.5, c.textM, '600'),
    twoColRow: { flexDirection: 'row' },
    twoCol: { flex: 1 },
    twoColLeft: { paddingRight: spacing.md },
    twoColRight: { paddingLeft: spacing.md },
    twoColSep: { width: sepWidth(StyleSheet.hairlineWidth), backgroundColor: c.border },
  }) as const;

/** In the redesigned look when its colours are given, else in the older one. */
export function createSharedStyles(colors: Palette, set?: Refonte, type?: { bannerTitle: TextStyleV2 } | null) {
  const c = createC(colors);
  return StyleSheet.create({
    ...pageEtEntete(c),
    ...heros(c, colors, set, type?.bannerTitle),
    ...cartes(c, colors, set),
    ...graphes(c),
  });
}
