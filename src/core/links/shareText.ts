import { devLog } from '#/core/devLog';
import { SITE_DE_LA_MARQUE } from '#/core/environment';
import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { shareSheet } from '#/platform/share';

/** Where the app is found. */
export const lienApp = (platform: string) =>
  platform === 'android' ? `${SITE_DE_LA_MARQUE}/telecharger-beta` : SITE_DE_LA_MARQUE;

export const logShareFailure = (what: string, failure: unknown) =>
  devLog(what, failure instanceof Error ? failure.message : failure);

/** Answers whether it was shared; a failure counts as a no. */
export async function shareText(
  title: string,
  message: string,
  url?: string,
  onFailure?: () => void,
): Promise<boolean> {
  try {
    const outcome = await shareSheet.open({ title, message: url ? `${message}\n\n${url}` : message, url });
    if (outcome === 'copied') toast.success(i18n.t('share.linkCopied'));
    return outcome !== 'dismissed';
  } catch (failure) {
    logShareFailure('[Share] Error sharing:', failure);
    onFailure?.();
    return false;
  }
}
