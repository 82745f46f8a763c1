/*
 * Pins the derived palettes to literal colours, so that a change to a base colour or to a mapping
 * shows up here. It covers the surfaces moved for regions, the arithmetic of the stacked veils,
 * the older role names and the separator helpers. A deliberate change of colour must be carried
 * into these strings.
 */
import { obsidienneDarkGris, obsidienneDarkMur, obsidienneLight, obsidienneLightAccueilContraste } from './obsidian';
import { onPhoto, opacitesVoileKlash, PLATEAU_VOILE_KLASH_DENSE } from './onPhoto';
import { darkColors, NAV_BAR_DARK, NAV_BAR_DARK_CONTRASTE, sepColor, tracking } from './palette';
import { v2ColorsDark, v2ColorsDarkContraste, v2ColorsLight, v2ColorsLightAccueil } from './shapes';

/**
 * Joins the seven surface roles in a fixed order, so one string comparison covers them all and a
 * failure shows which place differs.
 */
const surfaces = ({
  canvas,
  surface,
  surfaceElevated,
  surfacePressed,
  field,
  fieldOnCanvas,
  elevatedOnCanvas,
}: typeof obsidienneLight) =>
  [canvas, surface, surfaceElevated, surfacePressed, field, fieldOnCanvas, elevatedOnCanvas].join(' ');

test('regions move their surfaces and nothing else', () => {
  expect(surfaces(obsidienneDarkGris)).toBe('#0C0D0E #191A1C #1D1F22 #26282A #1D1F22 #161719 #1D1F22');
  // Differs from the line above in its first colour alone: the wall replaces the canvas and keeps
  // the rest.
  expect(surfaces(obsidienneDarkMur)).toBe('#121315 #191A1C #1D1F22 #26282A #1D1F22 #161719 #1D1F22');
  expect(surfaces(obsidienneLightAccueilContraste)).toBe('#FFFFFF #E0E1E3 #FFFFFF #D5D7DA #FFFFFF #E0E1E3 #D5D7DA');
  // `toBe` asks for the very same object, which proves that the group came through both spreads
  // untouched.
  expect(obsidienneLightAccueilContraste.chatOwn).toBe(obsidienneLight.chatOwn);
});

/**
 * Reads the number between the last comma and the closing bracket. A colour without one, such as
 * 'transparent', gives NaN.
 */
const alphas = (colors: readonly string[]) => colors.map((color) => Number(/,([\d.]+)\)$/.exec(color)?.[1]));

test('the second klash veil over the first gives the dense one', () => {
  const first = alphas(onPhoto.scrimKlash.colors);
  const second = alphas(onPhoto.scrimKlashRenfort.colors);
  expect(first).toEqual([0, 0.016, 0.063, 0.126, 0.2, 0.274, 0.337, 0.384, 0.4, 0.4]);
  expect(second).toEqual([0, 0.015, 0.064, 0.137, 0.237, 0.358, 0.483, 0.593, 0.633, 0.633]);
  opacitesVoileKlash(PLATEAU_VOILE_KLASH_DENSE).forEach((dense, i) => {
    // Two digits allow for the rounding of both veils: at the fifth stop 1 - 0.8 * 0.763 = 0.3896,
    // against 0.39.
    expect(1 - (1 - (first[i] ?? 0)) * (1 - (second[i] ?? 0))).toBeCloseTo(dense, 2);
  });
});

test("older roles wear today's colours", () => {
  expect(v2ColorsDark.brand.border).toBe('transparent');
  expect([v2ColorsDark.tiers.legend, v2ColorsDark.issue.a]).toEqual(['#0F6B4F', '#10B981']);
  expect([v2ColorsLight.issue.b, v2ColorsLight.issue.bBg]).toEqual(['#2B2F35', '#F6F7F9']);
  // `brand.dark` is filled from the canvas, hence white on the home page despite its name.
  expect([v2ColorsLightAccueil.brand.dark, v2ColorsDark.surfaces.onCanvas]).toEqual(['#FFFFFF', '#1D1F22']);
  expect([v2ColorsDark.tabBar, v2ColorsDarkContraste.tabBar]).toEqual([NAV_BAR_DARK, NAV_BAR_DARK_CONTRASTE]);
  // The first two are overrides in `darkColors`: the roles alone would give #0F6B4F and #BCC3CC.
  expect([darkColors.brand.accent, darkColors.text.muted, darkColors.signature.line]).toEqual([
    '#10B981',
    '#A0B0C4',
    '#10B981',
  ]);
});

test('separators vanish, but a style without a colour keeps none', () => {
  expect([sepColor('#E2E8F0'), sepColor()]).toEqual(['transparent', undefined]);
  // Positive tracking is cut to 0, while negative tracking, which tightens the text, passes
  // through.
  expect([2, 0, -0.5].map(tracking)).toEqual([0, 0, -0.5]);
});
