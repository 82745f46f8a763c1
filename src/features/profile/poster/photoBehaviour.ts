import { cloudinaryPresets } from '#/design/images/cdn';

export type PhotoBehaviour = 'voir' | 'choix' | 'changer' | 'aucun';

/** What a press on a profile's picture does. */
export function comportementPhoto(address: string | null | undefined, mayChange: boolean): PhotoBehaviour {
  if (address?.trim()) return mayChange ? 'choix' : 'voir';
  return mayChange ? 'changer' : 'aucun';
}

export const urlVisionneusePhoto = (address: string) => cloudinaryPresets.pleinEcran(address);

/** A cover opens as the header crops it. */
export const urlVisionneuseCouverture = (address: string) => cloudinaryPresets.profileHeaderCover(address);
