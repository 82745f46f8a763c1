import type { Arret } from '#/design/color/materials';

/** One shape of an illustrated object, in a square of 72 units. */
export interface Noeud {
  t: 'path' | 'circle' | 'rect' | 'ellipse' | 'g' | 'text';
  /** Attributes of the shape. A fill or stroke may name an art gradient: `url(#aGold)`. */
  a: Readonly<Record<string, string | number>>;
  /** What a group holds. */
  e?: readonly Noeud[];
  texte?: string;
}
export type Dessin = readonly Noeud[];

export type DegradeArt = { id: string; arrets: readonly Arret[] } & (
  | { t: 'lineaire'; a: Readonly<Record<'x1' | 'y1' | 'x2' | 'y2', number>> }
  | { t: 'radial'; a: Readonly<Record<'cx' | 'cy' | 'r', number>> }
);

const plein = (offset: number, couleur: string): Arret => ({ offset, couleur, opacite: 1 });
const versLeBas = (id: string, ...arrets: readonly Arret[]): DegradeArt => ({
  t: 'lineaire',
  id,
  a: { x1: 0, y1: 0, x2: 0, y2: 1 },
  arrets,
});

/** The materials that every object is painted with. */
export const DEGRADES_ART: readonly DegradeArt[] = [
  versLeBas('aGold', plein(0, '#FFF3C4'), plein(0.45, '#F3C652'), plein(1, '#B8790F')),
  versLeBas('aGoldD', plein(0, '#E2A52A'), plein(1, '#7A4A00')),
  versLeBas('aSilver', plein(0, '#FFFFFF'), plein(0.5, '#CBD2DC'), plein(1, '#8792A2')),
  versLeBas('aBronze', plein(0, '#FFD9B5'), plein(0.5, '#D08A54'), plein(1, '#8A4E22')),
  versLeBas('aGreen', plein(0, '#7BE8BC'), plein(0.5, '#22B07D'), plein(1, '#0B5E42')),
  versLeBas('aTeal', plein(0, '#8FE6EC'), plein(0.5, '#2FA9B2'), plein(1, '#0F666E')),
  versLeBas('aBlue', plein(0, '#A8C7FF'), plein(0.5, '#4B82F0'), plein(1, '#1F46B0')),
  versLeBas('aRed', plein(0, '#FFA27E'), plein(0.5, '#EA5A36'), plein(1, '#9E2414')),
  versLeBas('aAmber', plein(0, '#FFD27A'), plein(0.5, '#DE961F'), plein(1, '#96560A')),
  versLeBas('aSlate', plein(0, '#8795AB'), plein(0.5, '#536178'), plein(1, '#2C3648')),
  versLeBas('aCream', plein(0, '#FFFFFF'), plein(1, '#FFE6BC')),
  versLeBas('aFire', plein(0, '#FFF6C2'), plein(0.45, '#FFC23A'), plein(1, '#FF7A1A')),
  versLeBas('aLeaf', plein(0, '#E3FFF1'), plein(0.5, '#5FE0AE'), plein(1, '#178A61')),
  versLeBas('aWood', plein(0, '#C98445'), plein(1, '#7A4517')),
  versLeBas('aWood2', plein(0, '#E0A05C'), plein(1, '#9A5A22')),
  versLeBas('aCoin', plein(0, '#4A3712'), plein(1, '#1E1606')),
  {
    t: 'radial',
    id: 'aGloss',
    a: { cx: 0.3, cy: 0.2, r: 0.8 },
    arrets: [
      { offset: 0, couleur: '#FFFFFF', opacite: 0.5 },
      { offset: 0.55, couleur: '#FFFFFF', opacite: 0 },
    ],
  },
  {
    t: 'radial',
    id: 'aShade',
    a: { cx: 0.72, cy: 0.9, r: 0.7 },
    arrets: [
      { offset: 0, couleur: '#000000', opacite: 0.32 },
      { offset: 1, couleur: '#000000', opacite: 0 },
    ],
  },
];

const REFERENCE = /url\(#(\w+)\)/g;

/** The attributes with every gradient named for one drawing alone: two on a screen never share a definition. */
export const attributsPropres = (a: Noeud['a'], suffixe: string) =>
  Object.fromEntries(
    Object.entries(a).map(([name, value]) => [
      name,
      typeof value === 'string' ? value.replace(REFERENCE, `url(#$1${suffixe})`) : value,
    ]),
  );

const references = (noeuds: Dessin): string[] =>
  noeuds.flatMap(({ a, e = [] }) => [
    ...Object.values(a).flatMap((value) => [...String(value).matchAll(REFERENCE)].map((found) => found[1] ?? '')),
    ...references(e),
  ]);

/** The gradients that a drawing names: a list of objects is much lighter without the others. */
export function degradesDe(dessin: Dessin) {
  const names = new Set(references(dessin));
  return DEGRADES_ART.filter(({ id }) => names.has(id));
}
