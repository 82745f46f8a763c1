import { TRAIT_CADRAN } from '#/features/status/clock/ring';
import type { StatusType } from '#/features/status/status';
import type { ApercuStatut } from '#/features/status/statusPreviews';
import { AVATAR_OUVERT } from './tiroirGeometrie';

/** What a ring adds to the diameter of its centre. */
const BANDE = 8;

export const TAILLE_TRAY = AVATAR_OUVERT + BANDE;
export const TAILLE_RANGEE = 52;
export const AVATAR_RANGEE = 40;

/** A band too narrow for the usual stroke gets a thinner one, flush with the edge. */
export function geometrie(taille: number, avatar: number | undefined, echelleBande: number) {
  const centre = avatar ?? taille - BANDE * echelleBande;
  const affleurant = (taille - centre) / 2 < 5 * echelleBande;
  return { centre, affleurant, trait: affleurant ? 2 * echelleBande : TRAIT_CADRAN };
}

export const tailleDuBadge = (taille: number) => Math.round(0.37 * taille);

const ICONES: Partial<Record<StatusType, string>> = {
  AUDIO: 'mic',
  IMAGE: 'image',
  POLL: 'stats-chart',
  SONIC_STICKER: 'musical-notes',
};

/** No badge repeats what the centre shows. */
export function typeBadgeIcon(latestType: StatusType | undefined, apercu: ApercuStatut | null) {
  const icone = latestType && ICONES[latestType];
  const auCentre = apercu?.genre === 'image' ? 'image' : apercu?.glyphe;
  return icone && icone !== auCentre ? icone : null;
}
