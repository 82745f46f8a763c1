import { devLog } from '#/core/devLog';
import { SITE_DE_LA_MARQUE } from '#/core/environment';
import { ouvrirLePartage } from './shareSheet';

/** Where the app is found. */
export const lienApp = (platform: string) =>
  platform === 'android' ? `${SITE_DE_LA_MARQUE}/telecharger-beta` : SITE_DE_LA_MARQUE;

/** Answers whether it was shared; a failure counts as a no. */
export async function shareText(titre: string, message: string, url?: string): Promise<boolean> {
  try {
    return await ouvrirLePartage({ titre, message: url ? `${message}\n\n${url}` : message, url });
  } catch (failure) {
    devLog('[Share] Error sharing:', failure instanceof Error ? failure.message : failure);
    return false;
  }
}
