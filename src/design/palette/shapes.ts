/*
 * Translates a palette into the object of colours that views read. `rolesClassiques` fills the
 * older role names, many of them from the same colour, and `toColorsShape` adds today's groups
 * beside them. The theme and contrast flags choose what the palette doesn't carry: menu icons and
 * the tab bar. One object for each theme, region and contrast is built at load, so views share
 * them and must not change them in place.
 */
import { MENU_FILLS, MENU_ICONS_DARK, MENU_ICONS_LIGHT } from './menuColors';
import { NAV_BAR_DARK, NAV_BAR_DARK_CONTRASTE, NAV_BAR_LIGHT, NAV_BAR_LIGHT_CONTRASTE } from './navBar';
import {
  type ObsidianPalette,
  obsidienneDark,
  obsidienneDarkContraste,
  obsidienneDarkGris,
  obsidienneDarkGrisContraste,
  obsidienneDarkMur,
  obsidienneDarkMurContraste,
  obsidienneLight,
  obsidienneLightAccueil,
  obsidienneLightAccueilContraste,
  obsidienneLightContraste,
} from './obsidian';

export { MENU_FILLS } from './menuColors';
export * from './radiusV2';

/**
 * A real colour rather than undefined, so roles that draw nothing keep their key and their string
 * type.
 */
const NONE = 'transparent';

/**
 * For roles that expect a gradient: two equal ends paint a flat colour. The declared tuple
 * matters, since a bare array literal would be typed `string[]` and lose its length.
 */
const twice = (color: string): [string, string] => [color, color];

/**
 * Chooses among the four ready-made bars and answers the shared object itself, not a copy. The
 * palette plays no part, so a region such as the home page has the same bar as its theme.
 */
function barreDOnglets(dark: boolean, contrast: boolean) {
  if (contrast) return dark ? NAV_BAR_DARK_CONTRASTE : NAV_BAR_LIGHT_CONTRASTE;
  return dark ? NAV_BAR_DARK : NAV_BAR_LIGHT;
}

/** The roles that older views ask for, each filled from one of today's. */
export const rolesClassiques = (p: ObsidianPalette, dark: boolean, contrast = false) => ({
  brand: {
    dark: p.canvas,
    canvasMain: p.canvas,
    chatTint: p.canvas,
    authDark: p.canvas,
    surface: p.surface,
    elevated: p.surfaceElevated,
    primary: p.accent.text,
    accent: p.accent.fill,
    logo: '#73FFCA',
    cyan: p.matching.cascade,
    cyanBg: p.surfaceElevated,
    cyanBgStrong: p.surfaceElevated,
    interactive: p.surfacePressed,
    overlay: p.sheet.surface,
    border: NONE,
    primaryBg: p.accent.tintSoft,
    primaryGlow: NONE,
    primaryBgMedium: p.accent.tint,
    primaryBgStrong: p.accent.tint,
    primaryBorderStrong: NONE,
  },
  signature: {
    line: p.accent.text,
    glow: NONE,
    subtle: p.accent.tintSoft,
    tint: p.accent.tintSoft,
    textOnDark: p.accent.text,
    softFill: p.accent.tintSolid,
    gold: p.accent.text,
    goldSoft: p.accent.text,
  },
  tiers: {
    bronze: p.accent.fill,
    silver: p.accent.fill,
    gold: p.accent.fill,
    diamond: p.accent.fill,
    legend: p.accent.fill,
  },
  overlay: {
    ceremonyLight: p.overlay.ceremonyLight,
    ceremonyMedium: p.overlay.ceremonyMedium,
    ceremonyHeavy: p.overlay.ceremonyHeavy,
    cardScrim: p.overlay.backdrop,
  },
  issue: {
    a: p.accent.text,
    aLight: p.accent.text,
    aBg: p.accent.tintSoft,
    aArea: p.accent.tintSoft,
    aBgMedium: p.accent.tint,
    aBgStrong: p.accent.tint,
    aFillOnImage: p.onPhoto.duelActive,
    b: p.text.secondary,
    bLight: p.text.secondary,
    bBg: p.surfaceElevated,
    bArea: p.surfaceElevated,
    bBgMedium: p.surfaceElevated,
    bBgStrong: p.surfaceElevated,
    bFillOnImage: p.onPhoto.duelInactive,
    aTextOnImage: p.onPhoto.onDuelActive,
    bTextOnImage: p.onPhoto.text,
    neutralBg: p.surfaceElevated,
  },
  duelCamp: {
    aTintBg: p.accent.tint,
    aTintText: p.text.primary,
    bTintBg: NONE,
    bTintText: p.text.primary,
    aSolidBg: p.accent.fill,
    aSolidText: p.accent.onFill,
    bSolidBg: p.surfaceElevated,
    bSolidText: p.text.primary,
    drainBg: NONE,
    drainText: p.text.tertiary,
    waitBorder: NONE,
    waitText: p.text.tertiary,
    waitCta: p.accent.fill,
    partialEmptyBg: p.gauge.track,
    biseau: p.canvas,
  },
  text: {
    main: p.text.primary,
    secondary: p.text.secondary,
    muted: p.text.secondary,
    disabled: p.text.tertiary,
    tertiary: p.text.tertiary,
    inverse: p.accent.onFill,
    bubble: p.text.primary,
    bubbleMeta: p.text.tertiary,
    onGradient: p.onPhoto.text,
    onSuccess: p.accent.onFill,
  },
  pagerDots: {
    active: p.text.primary,
    inactive: p.gauge.track,
  },
  defiDeckLayer2: p.deck.layer2,
  menuIcon: dark ? MENU_ICONS_DARK : MENU_ICONS_LIGHT,
  menuIconFill: MENU_FILLS,
  txIcon: {
    loss: p.text.secondary,
    deposit: p.text.secondary,
    withdrawal: p.text.secondary,
    buy: p.text.secondary,
    bonus: p.text.secondary,
    refund: p.text.secondary,
    commission: p.text.secondary,
  },
  status: {
    success: p.semantic.gain,
    error: p.semantic.loss,
    errorSoft: p.semantic.loss,
    warning: p.text.secondary,
    info: p.text.secondary,
    urgent: p.text.primary,
    successBg: p.accent.tintSoft,
    successBgStrong: p.accent.tint,
    errorMuted: p.semantic.loss,
    errorBg: p.semantic.lossTint,
    errorBgStrong: p.semantic.lossTint,
    warningBg: p.surfaceElevated,
    warningBgStrong: p.surfaceElevated,
    infoBg: p.surfaceElevated,
    mutedBg: p.surfaceElevated,
    lime: p.text.primary,
    pool: p.matching.cascade,
    amountNeutral: p.text.primary,
  },
  gradients: {
    brand: twice(p.surfaceElevated),
    success: twice(p.accent.fill),
    error: twice(p.semantic.loss),
    primaryCta: twice(p.accent.fill),
  },
  glass: {
    card: p.surface,
    cardElevated: p.surfaceElevated,
    border: NONE,
    borderMedium: NONE,
    borderHover: NONE,
    borderStrong: NONE,
    tint: p.surfaceElevated,
    tintStrong: p.surfacePressed,
    inset: p.surfaceElevated,
    overlay: p.sheet.surface,
    input: p.field,
    infoCard: p.surfaceElevated,
    shadow: NONE,
    chatBubble: p.surfaceElevated,
  },
  surfaces: {
    card: p.surface,
    cardElevated: p.surfaceElevated,
    subtle: p.surfaceElevated,
    inset: p.surfaceElevated,
    onCanvas: p.elevatedOnCanvas,
    strong: p.surfacePressed,
    field: p.field,
    info: p.surfaceElevated,
    bubble: p.surfaceElevated,
    overlay: p.sheet.surface,
  },
  skeleton: {
    base: p.skeleton.base,
    shadow: p.skeleton.highlight,
    separator: p.skeleton.base,
    gradient: p.surface,
  },
  tabBar: barreDOnglets(dark, contrast),
  role: {
    accentText: p.accent.text,
    accentSurface: p.surface,
    accentFill: p.accent.fill,
    onAccentFill: p.accent.onFill,
    accentTintSoft: p.accent.tintSoft,
    accentTint: p.accent.tint,
    accentTintStrong: p.accent.tint,
    accentLine: NONE,
    accentLineStrong: NONE,
    accentGlow: NONE,
    accentDecor: p.accent.fill,
    matchingText: p.matching.cascade,
    matchingFill: p.matching.cascade,
    matchingMuted: NONE,
    matchingSurface: p.surfaceElevated,
    matchingLine: NONE,
    poolText: p.matching.cascade,
    onPhotoText: p.onPhoto.text,
    onSurfaceText: p.text.primary,
  },
});

/**
 * Merges the older roles with today's groups under one object. `dark` and `contrast` must describe
 * the palette passed in: nothing checks them, and a light palette with `dark` true would get the
 * dark menu icons and tab bar.
 */
export function toColorsShape(p: ObsidianPalette, dark: boolean, contrast = false) {
  // Here `contrast` reaches nothing but the tab bar. The other stronger colours come from `p`, so
  // the flag without a contrast palette changes the bar alone.
  const roles = rolesClassiques(p, dark, contrast);
  // What is picked here goes into the result under its own name. `elevatedOnCanvas` is left out
  // because the roles carry it as `surfaces.onCanvas`, and groups such as `origin`, `chatOwn` and
  // `betState` are not passed on.
  const { canvas, surface, surfaceElevated, surfacePressed, field, fieldOnCanvas, sheet, navBar, deck } = p;
  const { accent, semantic, gauge, matching, onPhoto } = p;
  // The roles come first so that the keys below can replace them. `text`, `overlay` and `skeleton`
  // exist on both sides and are merged by hand: putting the palette's group there would drop older
  // names such as `text.main` or `overlay.cardScrim`.
  return {
    ...roles,
    text: { ...roles.text, primary: p.text.primary },
    overlay: { ...roles.overlay, backdrop: p.overlay.backdrop },
    skeleton: { ...roles.skeleton, highlight: p.skeleton.highlight },
    canvas,
    surface,
    surfaceElevated,
    surfacePressed,
    field,
    fieldOnCanvas,
    sheet,
    navBar,
    deck,
    accent,
    semantic,
    gauge,
    matching,
    onPhoto,
  };
}
/**
 * Follows the function's result, so a role added there enters the type without a second
 * declaration.
 */
export type Palette = ReturnType<typeof toColorsShape>;

/**
 * In this theme `brand.accent` is the fill, #0F6B4F, and `brand.primary` the brighter text green,
 * #10B981.
 */
export const v2ColorsDark = toColorsShape(obsidienneDark, true);
export const v2ColorsLight = toColorsShape(obsidienneLight, false);
/**
 * The swap of surfaces runs through the roles: `brand.dark` and `surfaces.cardElevated` are white,
 * while `surfaces.card` is #F6F7F9.
 */
export const v2ColorsLightAccueil = toColorsShape(obsidienneLightAccueil, false);
/**
 * The canvas equals `navBar` here, #0C0D0E, but `tabBar.surface` remains #161719, since the bar
 * has its own table.
 */
export const v2ColorsDarkGris = toColorsShape(obsidienneDarkGris, true);
export const v2ColorsDarkMur = toColorsShape(obsidienneDarkMur, true);
/**
 * Both the palette and the third argument ask for contrast: `accent.fill` rises to #117B5B through
 * the first, `tabBar.pill` to #1D7456 through the second. Menu icons stay those of the plain dark
 * theme.
 */
export const v2ColorsDarkContraste = toColorsShape(obsidienneDarkContraste, true, true);
export const v2ColorsLightContraste = toColorsShape(obsidienneLightContraste, false, true);
/**
 * `issue.bBg` comes from `surfaceElevated`, so it is white here, where the plain light contrast
 * theme gives #E0E1E3.
 */
export const v2ColorsLightAccueilContraste = toColorsShape(obsidienneLightAccueilContraste, false, true);
export const v2ColorsDarkGrisContraste = toColorsShape(obsidienneDarkGrisContraste, true, true);
/**
 * The longest chain: dark contrast, then social, then wall. `canvas` is #121315 as without
 * contrast, because `deck.layer2` isn't raised, while `surface` is #2A2B2D and `text.secondary`
 * #DFE3E8.
 */
export const v2ColorsDarkMurContraste = toColorsShape(obsidienneDarkMurContraste, true, true);
