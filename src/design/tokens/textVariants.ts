/*
 * Maps the variant names of themed text onto the roles of the type scale and resolves a name to a
 * style. A variant points to a scale and a role in it; resolveV2Variant checks the name, builds
 * the scale for the given darkness and reads the role. The three sets group variants by name for
 * colour choices and do not affect the style.
 */
import { type AmountRole, createTextScaleV2, type ProseRole, type TextStyleV2 } from './typeScale';

/**
 * Ties each scale to its own roles, so an amount role cannot be paired with the text scale.
 */
type Place = { scale: 'text'; role: ProseRole } | { scale: 'mono'; role: AmountRole };

const text = (role: ProseRole): Place => ({ scale: 'text', role });
const mono = (role: AmountRole): Place => ({ scale: 'mono', role });

/** Where each variant of the themed text stands on the scale. */
export const V2_TEXT_VARIANTS = {
  h1: text('screenTitle'),
  h2: text('afficheName'),
  h3: text('heroCardTitle'),
  h4: text('pushedTitle'),
  bodyLarge: text('body'),
  body: text('body'),
  bodySmall: text('secondary'),
  label: text('rowTitle'),
  labelSmall: text('secondaryStrong'),
  caption: text('meta'),
  captionSmall: text('microLabel'),
  buttonLarge: text('cardTitle'),
  button: text('compactTitle'),
  buttonSmall: text('secondaryStrong'),
  amount: mono('amountLarge'),
  amountLarge: mono('cockpitAmount'),
  badge: mono('badge'),
  tabLabel: text('secondaryStrong'),
  tabLabelActive: text('secondaryStrong'),
  sectionHeader: text('secondary'),
  link: text('link'),
  error: text('secondary'),
  editorialHero: text('screenTitle'),
  editorialTitle: text('screenTitle'),
  editorialSection: text('secondary'),
  editorialCard: text('cardTitle'),
  editorialSheet: text('sheetTitle'),
  editorialAmount: mono('balanceHero'),
  editorialAmountMedium: mono('amountLarge'),
  serifBody: text('body'),
  serifCaption: text('meta'),
};
export type TextVariant = keyof typeof V2_TEXT_VARIANTS;

/**
 * Entries are checked as variant names, but the set is typed for strings so that has accepts a
 * name not yet verified.
 */
export const V2_NEUTRAL_AMOUNT_VARIANTS: ReadonlySet<string> = new Set<TextVariant>([
  'amount',
  'amountLarge',
  'editorialAmount',
  'editorialAmountMedium',
]);
export const V2_ACCENT_TEXT_VARIANTS: ReadonlySet<string> = new Set<TextVariant>(['link', 'tabLabelActive']);
export const V2_TERTIARY_VARIANTS: ReadonlySet<string> = new Set<TextVariant>([
  'sectionHeader',
  'editorialSection',
  'caption',
  'captionSmall',
]);

/**
 * Tests own keys only; with the "in" operator an inherited name such as "constructor" would pass
 * as a variant.
 */
const isVariant = (name: string): name is TextVariant => Object.hasOwn(V2_TEXT_VARIANTS, name);

/** Builds a whole scale: callers keep the result for each variant and darkness. */
export function resolveV2Variant(variant: string, isDark: boolean): TextStyleV2 | null {
  if (!isVariant(variant)) return null;
  // Variant and role names can be alike yet differ: 'amount' leads to the role amountLarge at size
  // 26, and 'amountLarge' to cockpitAmount at 32.
  const { scale, role } = V2_TEXT_VARIANTS[variant];
  const built = createTextScaleV2(isDark);
  return scale === 'mono' ? built.mono[role] : built.text[role];
}
