import type { Ancrage, CadreEcran, Size } from './menuTypes';

export const LARGEUR_MENU = 240;
export const HAUTEUR_PASTILLE = 48;
export const CASE_EMOJI = 40;
export const BORD_PASTILLE = 4;

export const taillePastille = (cells: number): Size => ({
  largeur: cells * CASE_EMOJI + 2 * BORD_PASTILLE,
  hauteur: HAUTEUR_PASTILLE,
});

export interface ParametresDePlacement {
  ecran: Size;
  marges: { haut: number; bas: number; cote: number };
  /** Between the target, the pill and the list. */
  ecart: number;
  cible: CadreEcran;
  ancrage: Ancrage;
  echelle: number;
  echelleMin: number;
  pastille?: Size | null | undefined;
  /** The size of all its rows. */
  menu?: Size | null | undefined;
  clavier?: number;
  menuAuDessusPermis?: boolean;
}

export interface PlacementSouleve {
  /** How far the target's centre moves down. */
  decalageY: number;
  echelle: number;
  ancrage: Ancrage;
  pastille: { x: number; y: number } | null;
  menu: { x: number; y: number; hauteur: number; defile: boolean; dessus: boolean } | null;
}

/** Where there is no room, the lower bound wins. */
const borner = (value: number, min: number, max: number) => Math.max(min, Math.min(max, value));

const basUtile = ({ ecran, marges, clavier = 0 }: ParametresDePlacement) =>
  ecran.hauteur - Math.max(marges.bas, clavier + marges.cote);

function abscisseAlignee({ ecran, marges, cible, ancrage }: ParametresDePlacement, width: number, scale: number) {
  const centre = cible.x + cible.largeur / 2;
  const half = (cible.largeur * scale) / 2;
  const left = ancrage === 'droite' ? centre + half - width : centre - half;
  return borner(left, marges.cote, ecran.largeur - marges.cote - width);
}

function placerSousLaCible(asked: ParametresDePlacement): PlacementSouleve {
  const { marges, ecart, cible, ancrage, echelleMin, pastille, menu } = asked;
  const bottom = basUtile(asked);
  const zoneTop = marges.haut + (pastille ? pastille.hauteur + ecart : 0);
  const listHeight = menu ? Math.min(menu.hauteur, Math.max(0, bottom - zoneTop)) : 0;
  const zoneBottom = menu ? bottom - listHeight - ecart : bottom;
  const room = zoneBottom - zoneTop;
  const tooTall = cible.hauteur > 0 && cible.hauteur * asked.echelle > room;
  const echelle = tooTall ? borner(room / cible.hauteur, echelleMin, asked.echelle) : asked.echelle;
  const height = cible.hauteur * echelle;
  const centre = cible.y + cible.hauteur / 2;
  const top = borner(centre - height / 2, zoneTop, zoneBottom - height);
  return {
    decalageY: top + height / 2 - centre,
    echelle,
    ancrage,
    pastille: pastille
      ? { x: abscisseAlignee(asked, pastille.largeur, echelle), y: top - ecart - pastille.hauteur }
      : null,
    menu: menu
      ? {
          x: abscisseAlignee(asked, menu.largeur, echelle),
          y: Math.min(top + height + ecart, bottom - listHeight),
          hauteur: listHeight,
          defile: menu.hauteur > listHeight,
          dessus: false,
        }
      : null,
  };
}

function placerAuDessus(asked: ParametresDePlacement, menu: Size): PlacementSouleve | null {
  const { marges, ecart, cible, ancrage, echelle } = asked;
  const height = cible.hauteur * echelle;
  const top = cible.y + (cible.hauteur - height) / 2;
  const y = top - ecart - menu.hauteur;
  if (y < marges.haut || top + height > basUtile(asked)) return null;
  const x = abscisseAlignee(asked, menu.largeur, echelle);
  return {
    decalageY: 0,
    echelle,
    ancrage,
    pastille: null,
    menu: { x, y, hauteur: menu.hauteur, defile: false, dessus: true },
  };
}

/** Where the lifted item, its pill and its list go. The list opens above only to spare the item a move. */
export function placerMenuSouleve(asked: ParametresDePlacement): PlacementSouleve {
  const below = placerSousLaCible(asked);
  const { menuAuDessusPermis, pastille, menu } = asked;
  if (!menuAuDessusPermis || pastille || !menu || Math.abs(below.decalageY) < 0.5) return below;
  return placerAuDessus(asked, menu) ?? below;
}
