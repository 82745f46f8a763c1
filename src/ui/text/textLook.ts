import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import type { Palette } from '#/design/palette/palette';
import {
  resolveV2Variant,
  type TextVariant,
  V2_ACCENT_TEXT_VARIANTS,
  V2_NEUTRAL_AMOUNT_VARIANTS,
  V2_TERTIARY_VARIANTS,
} from '#/design/tokens/textVariants';
import { PLAFOND_ECHELLE, plafondEtendu, READING_FONT_SCALE_CAP } from './textScale';

/** `inherit` takes everything from the text around it. */
export type VarianteDeTexte = TextVariant | 'inherit';

/** What a text passes on to the texts in it. */
export interface TexteEnglobant {
  scalable: boolean;
  plafond: number | undefined;
}

interface Echelle {
  variant: VarianteDeTexte;
  scalable: boolean;
  /** The cap that the caller sets: it holds as it is. */
  explicite: number | null | undefined;
  englobant: TexteEnglobant | null;
  etendue: boolean;
}

export function plafondDuTexte({ variant, scalable, explicite, englobant, etendue }: Echelle): number | undefined {
  if (!scalable) return undefined;
  if (explicite != null) return explicite;
  if (variant === 'inherit' && englobant?.plafond !== undefined) return englobant.plafond;
  const plafond = (PLAFOND_ECHELLE as Record<string, number | undefined>)[variant] ?? READING_FONT_SCALE_CAP;
  return etendue ? plafondEtendu(plafond) : plafond;
}

const SECONDAIRES: ReadonlySet<string> = new Set<TextVariant>(['bodySmall', 'labelSmall', 'tabLabel']);

export function couleurDeVariante(variant: TextVariant, { text, signature, status }: Palette): string {
  if (V2_ACCENT_TEXT_VARIANTS.has(variant)) return signature.textOnDark;
  if (V2_TERTIARY_VARIANTS.has(variant)) return text.tertiary;
  if (variant === 'error') return status.error;
  return SECONDAIRES.has(variant) ? text.secondary : text.main;
}

const CHIFFRES = { fontVariant: ['tabular-nums'] } as const;

function buildBase(variant: VarianteDeTexte, isDark: boolean) {
  if (variant === 'inherit') return undefined;
  const style = resolveV2Variant(variant, isDark);
  return V2_NEUTRAL_AMOUNT_VARIANTS.has(variant) ? { ...style, ...CHIFFRES } : style;
}

const SANS_ROLE = {};
const looks = new WeakMap<object, Map<string, TextStyle>>();

/** One registered style for each look, shared by every text: in a browser it is then a few classes, found once. */
export function styleDuTexte(variant: VarianteDeTexte, isDark: boolean, color?: string, role: TextStyle = SANS_ROLE) {
  const known = looks.get(role) ?? new Map<string, TextStyle>();
  const key = `${variant} ${isDark} ${color}`;
  if (!known.has(key)) {
    const { look } = StyleSheet.create({ look: { ...buildBase(variant, isDark), ...(color && { color }), ...role } });
    looks.set(role, known.set(key, look));
  }
  return known.get(key);
}

const MESURES = ['fontSize', 'lineHeight', 'letterSpacing'] as const;

function agrandi(style: StyleProp<TextStyle>, plafond: number): TextStyle {
  const grand = { ...StyleSheet.flatten(style) };
  for (const mesure of MESURES) if (grand[mesure]) grand[mesure] *= plafond;
  return grand;
}

/**
 * Android holds the size of a text to its cap, but neither its line height nor its spacing: in large text the lines
 * drifted apart. Past the cap a text is therefore given as large as it is drawn.
 */
export function dessineALEchelle(style: StyleProp<TextStyle>, plafond: number | undefined, echelle: number) {
  return plafond !== undefined && echelle > plafond
    ? { allowFontScaling: false, maxFontSizeMultiplier: plafond, style: agrandi(style, plafond) }
    : { allowFontScaling: true, maxFontSizeMultiplier: plafond, style };
}
