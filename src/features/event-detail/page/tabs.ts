export type OngletDuDetail = 'marche' | 'wall' | 'chat';

const LIBELLES = {
  marche: 'eventDetail.tabMarket',
  wall: 'eventDetail.tabWall',
  chat: 'eventDetail.tabChat',
} as const satisfies Record<OngletDuDetail, string>;

const TOUS = Object.keys(LIBELLES) as OngletDuDetail[];

export const estOnglet = (cle: string): cle is OngletDuDetail => cle in LIBELLES;

/** Those that have something to show. */
export function ongletsDuDetail(avecMur: boolean) {
  return TOUS.filter((cle) => cle !== 'wall' || avecMur).map((cle) => ({ cle, libelle: LIBELLES[cle] }));
}

export const ongletDeDepart = (demande: string | undefined): OngletDuDetail =>
  ongletsDuDetail(true).find(({ cle }) => cle === demande)?.cle ?? 'marche';
