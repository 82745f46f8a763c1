/*
 * Holds the design sizes of prose and amounts and computes the styles drawn from them. Prose is
 * enlarged by tailleTexte, with its line height following, and its body face depends on darkness;
 * amounts keep their design sizes and get tabular digits. createTextScaleV2 builds both groups and
 * createTypeScale renames a selection of the prose. Sizes written outside the tables go through
 * fs, which snaps them to a known step and then applies the same raise.
 */
import { bodyFont, type FaceName, fontFamily, monoFamilyV2 } from './fonts';

export interface TextStyleV2 {
  fontFamily: FaceName;
  fontSize: number;
  lineHeight: number;
  /**
   * In points, already multiplied out from the em of the design.
   */
  letterSpacing: number;
  fontVariant?: 'tabular-nums'[];
}

/** Face, size, line height, and letter spacing as a part of the size. */
type Design<Face> = readonly [face: Face, size: number, line: number, em: number];

/**
 * Sizes and lines as designed, before the raise. The face 'body' is no font name: it is a marker
 * that prose replaces through bodyFont once the darkness is known.
 */
const PROSE = {
  screenTitle: ['bold', 22, 27.5, -0.032],
  afficheName: ['bold', 18, 22.5, -0.03],
  bannerTitle: ['semiBold', 18, 22.5, -0.03],
  wordmark: ['bold', 17, 21, -0.032],
  sheetTitle: ['bold', 17, 21, -0.03],
  subPageTitle: ['bold', 15.5, 20, -0.03],
  heroCardTitle: ['semiBold', 16, 20.5, -0.028],
  pushedTitle: ['semiBold', 14, 18, -0.022],
  cardTitle: ['semiBold', 13.5, 17.5, -0.022],
  tabLabel: ['semiBold', 13.5, 17.5, -0.018],
  rowTitle: ['semiBold', 13, 17, -0.018],
  body: ['body', 13, 19.5, 0],
  compactTitle: ['semiBold', 12.5, 16.5, -0.02],
  compactBody: ['body', 12.5, 18, 0],
  label: ['body', 12, 16, 0],
  secondary: ['body', 11.5, 16, 0],
  secondaryStrong: ['semiBold', 11.5, 16, 0],
  link: ['medium', 11, 15, 0],
  photoBody: ['body', 11, 15, 0],
  campStrong: ['bold', 11, 15, 0],
  campSoft: ['semiBold', 11, 15, 0],
  meta: ['body', 10.5, 14.5, 0],
  micro: ['body', 10, 14, 0],
  microLabel: ['body', 9.5, 13, 0],
} as const satisfies Record<string, Design<keyof typeof fontFamily | 'body'>>;

/**
 * These sizes are final, so a change here shows on screen unaltered.
 */
const AMOUNTS = {
  balanceHero: ['semiBold', 40, 44, -0.055],
  receiptHero: ['semiBold', 38, 42, -0.055],
  sheetAmount: ['semiBold', 34, 37.5, -0.055],
  cockpitAmount: ['semiBold', 32, 35, -0.05],
  netGain: ['semiBold', 28, 31, -0.05],
  amountLarge: ['semiBold', 26, 29, -0.05],
  klashAmount: ['bold', 16, 20, -0.03],
  distributionTotal: ['semiBold', 20, 22, -0.05],
  tileAmount: ['semiBold', 17, 19, -0.042],
  cardAmount: ['semiBold', 16, 17.5, -0.046],
  duelAmount: ['semiBold', 15, 17, -0.035],
  rowAmount: ['semiBold', 14, 16, -0.035],
  percent: ['semiBold', 13.5, 15.5, -0.035],
  countdownDigit: ['semiBold', 16, 19, -0.04],
  sheetValue: ['semiBold', 13, 15, -0.03],
  rowValue: ['semiBold', 12.5, 14.5, -0.02],
  compactValue: ['semiBold', 12, 14, -0.02],
  breakdownValue: ['semiBold', 11.5, 13.5, -0.02],
  campValue: ['semiBold', 11, 13, -0.02],
  metaValue: ['semiBold', 10.5, 12.5, -0.02],
  chipValue: ['semiBold', 9.5, 11.5, -0.02],
  badge: ['bold', 10, 12, 0],
  badgeSmall: ['bold', 9, 11, 0],
} as const satisfies Record<string, Design<keyof typeof monoFamilyV2>>;

export type ProseRole = keyof typeof PROSE;
export type AmountRole = keyof typeof AMOUNTS;

export interface TextScaleV2 {
  text: Record<ProseRole, TextStyleV2>;
  mono: Record<AmountRole, TextStyleV2>;
}

const HAUSSE = 1.5;
const FULL_RAISE_UP_TO = 13.5;
const NO_RAISE_FROM = 22;

/** Small prose grows by 1.5 points, larger prose by less, titles not at all. */
export function tailleTexte(size: number) {
  // Past this bound the formula below would turn negative and shrink the text.
  if (size >= NO_RAISE_FROM) return size;
  // The share of the raise falls evenly from 1 at 13.5 to 0 at 22. For 17 it is 5 / 8.5, about
  // 0.59, which adds 0.88 and gives 18 after rounding.
  const part = size <= FULL_RAISE_UP_TO ? 1 : (NO_RAISE_FROM - size) / (NO_RAISE_FROM - FULL_RAISE_UP_TO);
  // Doubling, rounding and halving lands on the nearest half point.
  return Math.round((size + HAUSSE * part) * 2) / 2;
}
export const hausse = tailleTexte;

/**
 * Rounds to hundredths: 22 at -0.032 em gives -0.704, drawn as -0.7.
 */
const letterSpacing = (size: number, em: number) => Math.round(size * em * 100) / 100;

function prose([face, size, line, em]: Design<keyof typeof fontFamily | 'body'>, isDark: boolean): TextStyleV2 {
  const raised = tailleTexte(size);
  // The line grows in the ratio of the raise, so body goes from 13 on 19.5 to 14.5 on 21.8. Letter
  // spacing is taken from the size before the raise.
  return {
    fontFamily: face === 'body' ? bodyFont(isDark) : fontFamily[face],
    fontSize: raised,
    lineHeight: Math.round(((line * raised) / size) * 10) / 10,
    letterSpacing: letterSpacing(size, em),
  };
}

const amount = ([face, size, line, em]: Design<keyof typeof monoFamilyV2>): TextStyleV2 => ({
  fontFamily: monoFamilyV2[face],
  fontSize: size,
  lineHeight: line,
  letterSpacing: letterSpacing(size, em),
  fontVariant: ['tabular-nums'],
});

/**
 * Applies one change to each value of a table and keeps its keys, which is what makes the cast
 * true.
 */
function mapValues<K extends string, A, B>(table: Record<K, A>, change: (value: A) => B) {
  return Object.fromEntries(Object.entries<A>(table).map(([key, value]) => [key, change(value)])) as Record<K, B>;
}

/**
 * Nothing is cached: each call builds all styles anew. Darkness reaches the prose only.
 */
export const createTextScaleV2 = (isDark: boolean): TextScaleV2 => ({
  text: mapValues(PROSE, (design) => prose(design, isDark)),
  mono: mapValues(AMOUNTS, amount),
});

/**
 * Some names share one object, such as title and titleMedium, or heroCurrency and bodyBold.
 */
export function createTypeScale(isDark: boolean) {
  const { text } = createTextScaleV2(isDark);
  return {
    typeScale: {
      hero: text.screenTitle,
      display: text.afficheName,
      title: text.heroCardTitle,
      body: text.body,
      cardCaption: text.compactBody,
      caption: text.meta,
    },
    typeVariant: {
      heroCurrency: text.rowTitle,
      titleMedium: text.heroCardTitle,
      bodyBold: text.rowTitle,
      captionBold: text.secondaryStrong,
    },
  };
}
export type TypeScale = ReturnType<typeof createTypeScale>;

/**
 * Must stay in descending order, since nearestCran settles ties by position.
 */
const STEPS = [22, 18, 17, 16, 14, 13.5, 13, 12.5, 12, 11.5, 11, 10.5, 10, 9.5];
export const CRAN_TOLERANCE = 1;

/** The step closest to a size; of two equally close ones the larger. */
export function nearestCran(size: number) {
  // The strict comparison keeps the earlier, larger step on a tie: 13.75 is as far from 14 as from
  // 13.5 and becomes 14.
  const best = STEPS.reduce((kept, step) => (Math.abs(step - size) < Math.abs(kept - size) ? step : kept));
  // The tolerance is inclusive: 23 still becomes 22, but 24 is two away and yields null.
  return Math.abs(best - size) <= CRAN_TOLERANCE ? best : null;
}

/** The size to use for a size written in a style, outside the role tables. */
export function fs(size: number) {
  // Snapping can outweigh the raise: 19 becomes step 18 and is drawn at 18.5. A size without a
  // step, such as 20 or 8, is returned as written.
  const step = nearestCran(size);
  return step === null ? size : tailleTexte(step);
}
