import { DessinIllustre, type DessinIllustreProps } from './DessinIllustre';
import type { Dessin } from './dessin';
import { OBJETS_ART, type ObjetArt } from './objetsArt';

const AUCUN: Dessin = [];

/** A small picture of the app's own: a trophy, a chest, a medal. */
export const ObjetIllustre = ({ objet, ...look }: Omit<DessinIllustreProps, 'dessin'> & { objet: ObjetArt }) => (
  <DessinIllustre {...look} dessin={Object.hasOwn(OBJETS_ART, objet) ? OBJETS_ART[objet]() : AUCUN} />
);
