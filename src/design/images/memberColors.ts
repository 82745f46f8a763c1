/**
 * Gives each member a stable pair of colours and the initials that stand in for a photo. The name
 * is trimmed and lowercased, hashed, and reduced modulo the table length to pick an entry, so
 * nothing needs to be stored. Initials are taken from the name separately and fall back to a
 * question mark.
 */
interface PastelPair {
  fond: string;
  encre: string;
}
type GradientPair = readonly [start: string, end: string];

interface MemberColors {
  gradient: GradientPair;
  pastel: PastelPair;
}

const FIRST: MemberColors = { gradient: ['#1A569B', '#2375D4'], pastel: { fond: '#CADCF2', encre: '#1C426E' } };

// A member keeps their colour for as long as this table keeps its order and its length.
const COLORS: readonly MemberColors[] = [
  FIRST,
  { gradient: ['#8C3A17', '#C55220'], pastel: { fond: '#F2D6CA', encre: '#6E351C' } },
  { gradient: ['#204AC6', '#486EE1'], pastel: { fond: '#CAD4F2', encre: '#1C306E' } },
  { gradient: ['#0F4F0D', '#1A8816'], pastel: { fond: '#CBF2CA', encre: '#1E6E1C' } },
  { gradient: ['#AD1C3A', '#DD2F52'], pastel: { fond: '#F2CAD2', encre: '#6E1C2C' } },
  { gradient: ['#971986', '#D022B9'], pastel: { fond: '#F2CAEC', encre: '#6E1C63' } },
  { gradient: ['#2A4B0D', '#498416'], pastel: { fond: '#DCF2CA', encre: '#426E1C' } },
  { gradient: ['#A6261B', '#DC3627'], pastel: { fond: '#F2CDCA', encre: '#6E221C' } },
  { gradient: ['#A21B63', '#DB2486'], pastel: { fond: '#F2CADF', encre: '#6E1C48' } },
  { gradient: ['#0D4F21', '#168838'], pastel: { fond: '#CAF2D6', encre: '#1C6E34' } },
  { gradient: ['#25506F', '#3674A1'], pastel: { fond: '#CDE0EE', encre: '#234A67' } },
  { gradient: ['#6F2556', '#A1367D'], pastel: { fond: '#EECDE3', encre: '#672350' } },
];

export function hashString(text: string): number {
  let hash = 0;
  // Math.imul and the final | 0 keep the hash in signed 32 bits, so long names wrap around instead
  // of losing precision.
  for (let i = 0; i < text.length; i++) hash = (Math.imul(31, hash) + text.charCodeAt(i)) | 0;
  // The lowest value, -2^31, becomes 2^31, which a number holds exactly. A negative hash would
  // give a negative index.
  return Math.abs(hash);
}

/**
 * Changing this clean-up would move members to other colours, as the hash depends on every
 * character.
 */
const colorsOf = (name: string) => COLORS[hashString(name.trim().toLowerCase()) % COLORS.length] ?? FIRST;

export const getAvatarGradient = (name: string) => colorsOf(name).gradient;
export const getAvatarPastel = (name: string) => colorsOf(name).pastel;
export const getAvatarColor = (name?: string | null) => getAvatarGradient(name ?? '')[0];

/** By whole characters, so that an emoji isn't cut in two. */
const firstOf = (text: string, count: number) => [...text].slice(0, count).join('');

export const getInitiale = (name?: string | null) => firstOf((name ?? '').trim(), 1).toLocaleUpperCase('fr') || '?';

export function getInitials(name?: string | null): string {
  const trimmed = (name ?? '').trim();
  // Without the trim, a leading space would make the first word empty. Words after the second are
  // ignored.
  const [first = '', second] = trimmed.split(/\s+/);
  // Two words give one character each, as JD for "jean dupont"; a single word gives its first two,
  // as JE for "jean".
  return (second ? firstOf(first, 1) + firstOf(second, 1) : firstOf(trimmed, 2)).toUpperCase() || '?';
}
