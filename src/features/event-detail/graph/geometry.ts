/** The whole graph, its reading row included. */
export const HAUTEUR_GRAPHE_MARCHE = 200;
/** The column at the right where the levels are written. */
export const ECHELLE = 54;

export const HAUTEUR_LECTURE = 44;
export const HAUTEUR_CADRE = HAUTEUR_GRAPHE_MARCHE - HAUTEUR_LECTURE;
export const HAUT_DU_TRACE = 10;
/** Below it stand the dates. */
export const BAS_DU_TRACE = HAUTEUR_CADRE - 26;

export const ETIQUETTE = { largeur: 46, hauteur: 20, rayon: 4, ecart: 8 };
const PAS_DES_NIVEAUX = 22;
/** Between lines any closer, a tag would be pushed off its own. */
const ECART_LISIBLE = 13;

export interface Serie {
  code: string;
  libelle: string;
  /** Whole percent, one for each moment. */
  parts: readonly number[];
}

/** The bottom and the top of the plot, in percent: whole tens, with some air around the shares. */
export function echelleDuMarche(parts: readonly number[]): { bas: number; haut: number } {
  if (parts.length === 0) return { bas: 30, haut: 70 };
  let bas = Math.max(0, Math.floor((Math.min(...parts) - 5) / 10) * 10);
  let haut = Math.min(100, Math.ceil((Math.max(...parts) + 5) / 10) * 10);
  while (haut - bas < 40) {
    if (bas > 0) bas -= 10;
    if (haut - bas < 40 && haut < 100) haut += 10;
  }
  return { bas, haut };
}

/** The outcome that leads at a moment, or at the last one. */
export function codeEnTete(series: readonly Pick<Serie, 'code' | 'parts'>[], index = -1): string | null {
  let leader: { code: string; part: number } | null = null;
  for (const { code, parts } of series) {
    const part = parts.at(index);
    if (part !== undefined && (!leader || part > leader.part)) leader = { code, part };
  }
  return leader?.code ?? null;
}

/** The tops of the level tags, given their centres: none covers another as long as the column holds them all. */
export function placerNiveaux(
  centres: readonly number[],
  min: number,
  max: number,
  ecart: number = PAS_DES_NIVEAUX,
): number[] {
  const { hauteur } = ETIQUETTE;
  const order = [...centres.keys()].sort((a, b) => (centres[a] ?? 0) - (centres[b] ?? 0));
  const tops = centres.map(() => 0);
  let previous = Number.NEGATIVE_INFINITY;
  for (const index of order) {
    previous = Math.max((centres[index] ?? 0) - hauteur / 2, previous + ecart, min);
    tops[index] = previous;
  }
  const overflow = Math.max(0, previous + hauteur - max);
  return tops.map((top) => Math.max(min, top - overflow));
}

/** Of levels in the order of their weight, those that can stand at their line beside the weightier ones. */
export function niveauxSansHeurt<Niveau extends { y: number }>(niveaux: readonly Niveau[]): Niveau[] {
  const gardes: Niveau[] = [];
  for (const niveau of niveaux) {
    if (gardes.every(({ y }) => Math.abs(y - niveau.y) >= ECART_LISIBLE)) gardes.push(niveau);
  }
  return gardes;
}

/** Points stand in proportion to time, not evenly. */
export function abscissesDuTemps(instants: readonly number[], largeur: number): number[] {
  const [first = 0] = instants;
  const span = (instants.at(-1) ?? 0) - first;
  if (instants.length === 1) return [largeur];
  return instants.map((instant, index) =>
    span > 0 ? ((instant - first) / span) * largeur : (index * largeur) / (instants.length - 1),
  );
}

/** Between two points as near, the later one. */
export function indexProcheDe(x: number, abscisses: readonly number[]): number {
  let nearest = 0;
  let gap = Number.POSITIVE_INFINITY;
  abscisses.forEach((position, index) => {
    const distance = Math.abs(position - x);
    if (distance > gap) return;
    nearest = index;
    gap = distance;
  });
  return nearest;
}

export const arrondi = (value: number) => Math.round(value * 10) / 10;

export const chemin = (abscisses: readonly number[], hauteurs: readonly number[]) =>
  abscisses.map((x, index) => `${index === 0 ? 'M' : 'L'}${arrondi(x)},${arrondi(hauteurs[index] ?? 0)}`).join(' ');

/** The surface between a line and the foot of the plot. */
export const cheminDeLAire = (trace: string, abscisses: readonly number[]) =>
  `${trace} L${arrondi(abscisses.at(-1) ?? 0)},${BAS_DU_TRACE} L${arrondi(abscisses[0] ?? 0)},${BAS_DU_TRACE} Z`;

export const hauteurDe = (part: number, { bas, haut }: { bas: number; haut: number }) =>
  BAS_DU_TRACE - ((part - bas) / (haut - bas)) * (BAS_DU_TRACE - HAUT_DU_TRACE);

/** The tag under the cursor: it follows the finger, and stays inside the plot. */
export function etiquetteDeDate(x: number, plot: number, date: string, estDernier: boolean) {
  const wanted = Math.max(estDernier ? 82 : 58, Math.ceil(date.length * 6.6) + 14);
  const largeur = Math.min(Math.max(0, plot), wanted);
  return { largeur, gauche: Math.min(Math.max(x - largeur / 2, 0), Math.max(0, plot - largeur)) };
}

interface Note {
  x: number;
  /** From the most telling to the smallest that still says something. */
  largeurs: readonly number[];
}

interface Place {
  gauche: number;
  largeur: number;
}

const ECART_DES_NOTES = 4;
/** A note may slide aside as long as its point stays above it. */
const RETENUE = 10;

const seGenent = (one: Place, other: Place) =>
  one.gauche < other.gauche + other.largeur + ECART_DES_NOTES &&
  other.gauche < one.gauche + one.largeur + ECART_DES_NOTES;

/** Notes that hang side by side under the curve. The first ones choose first; one that finds no room is left out. */
export function placerNotes(notes: readonly Note[], plot: number): (Place | null)[] {
  const taken: Place[] = [];
  return notes.map(({ x, largeurs }) => {
    const places = largeurs.flatMap((largeur) => {
      const beside = taken.flatMap(({ gauche, largeur: other }) => [
        gauche - ECART_DES_NOTES - largeur,
        gauche + other + ECART_DES_NOTES,
      ]);
      const centred = Math.min(Math.max(x - largeur / 2, 0), Math.max(0, plot - largeur));
      const holds = (gauche: number) =>
        gauche >= 0 && gauche + largeur <= plot && gauche + RETENUE <= x && gauche + largeur - RETENUE >= x;
      return [centred, ...beside.filter(holds)].map((gauche) => ({ gauche, largeur }));
    });
    const place = places.find((one) => !taken.some((other) => seGenent(one, other))) ?? null;
    if (place) taken.push(place);
    return place;
  });
}
