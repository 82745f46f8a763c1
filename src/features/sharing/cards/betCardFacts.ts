import type { TFunction } from 'i18next';
import { getEventDisplayMeta } from '#/features/events/categories';
import type { BetCardData } from '#/features/sharing/shareCardData';

export const LARGEUR_CARTE_PARTAGE = 360;

export const hauteurCouverture = (largeur: number) => Math.round((largeur * 176) / LARGEUR_CARTE_PARTAGE);

/** An even number, so that the code stands on whole points inside its frame. */
export const coteQr = (largeur: number) => 2 * Math.round((largeur * 76) / (2 * LARGEUR_CARTE_PARTAGE));

export const categoryOf = ({ eventCategory, eventSubcategory, eventThematic }: BetCardData, t: TFunction) =>
  eventCategory || eventThematic
    ? getEventDisplayMeta({ category: eventCategory, subcategory: eventSubcategory, thematic: eventThematic }, t)
    : null;
