import { fontFamily } from '#/design/tokens/fonts';

// The server keeps the look of a text status as places in these two tables: their order never changes.

const BLANC = '#FFFFFF';
const SOMBRE = '#0B1220';

const fond = <Cle extends string>(cle: Cle, start: string, end: string, text: string) => ({
  cle,
  colors: [start, end] as const,
  text,
});

const BACKGROUND_PRESETS = [
  fond('mint', '#10B981', '#059669', SOMBRE),
  fond('nuit', '#0B1220', '#243049', BLANC),
  fond('bleuDoux', '#6392F1', '#467BE5', BLANC),
  fond('bleu', '#3B82F6', '#2563EB', BLANC),
  fond('roseRouge', '#F43F5E', '#E11D48', BLANC),
  fond('ambre', '#F59E0B', '#D97706', SOMBRE),
  fond('ardoise', '#6B8FB5', '#4B6E93', BLANC),
  fond('anthracite', '#111827', '#374151', BLANC),
  fond('mentheBleu', '#10B981', '#3B82F6', SOMBRE),
  fond('bleuRose', '#6392F1', '#EC4899', BLANC),
  fond('ambreRose', '#F59E0B', '#F43F5E', SOMBRE),
  fond('ciel', '#0EA5E9', '#6392F1', SOMBRE),
  fond('lagon', '#0F766E', '#0EA5E9', SOMBRE),
  fond('pastelChaud', '#FDE68A', '#FCA5A5', SOMBRE),
  fond('menthePastel', '#A7F3D0', '#6EE7B7', SOMBRE),
  fond('couchant', '#F2674E', '#C2185B', BLANC),
  fond('magentaBleu', '#DB2777', '#3A76ED', BLANC),
  fond('vertProfond', '#059669', '#065F46', BLANC),
  fond('orangeBrule', '#EA580C', '#9A3412', BLANC),
  fond('cyanProfond', '#0891B2', '#0E7490', BLANC),
  fond('grisArdoise', '#64748B', '#475569', BLANC),
] as const;

export const PRESET_FOND_PAR_DEFAUT = 15;
export const FONDS_PROPOSES_AU_COMPOSEUR = BACKGROUND_PRESETS.map((_, index) => index);

const PLACEHOLDER_SUR_FOND = { surBlanc: 'rgba(255,255,255,0.8)', surSombre: 'rgba(0,0,0,0.55)' };

export const placeholderSurFond = ({ text }: { text: string }) =>
  text === BLANC ? PLACEHOLDER_SUR_FOND.surBlanc : PLACEHOLDER_SUR_FOND.surSombre;

const police = (face: keyof typeof fontFamily, fontSize: number, letterSpacing: number) => ({
  fontFamily: fontFamily[face],
  fontSize,
  letterSpacing,
});

const FONT_PRESETS = [
  police('bold', 30, -0.5),
  police('semiBold', 26, -0.3),
  police('regular', 24, 0),
  police('bold', 40, -0.8),
  police('medium', 22, 0),
  police('bold', 34, -0.6),
  police('semiBold', 20, 0),
  police('regular', 28, -0.2),
  police('bold', 24, 0),
  police('medium', 32, -0.4),
  police('semiBold', 36, -0.6),
] as const;

type Index = number | null | undefined;

export const resolveBackground = (index: Index) => BACKGROUND_PRESETS[index ?? 0] ?? BACKGROUND_PRESETS[0];
export const resolveFont = (index: Index) => FONT_PRESETS[index ?? 0] ?? FONT_PRESETS[0];
