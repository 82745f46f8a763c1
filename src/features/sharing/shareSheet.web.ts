import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { clipboard } from '#/platform/clipboard';
import type { Partage } from './shareSheet';

/** A browser without a sheet of its own puts the link on the clipboard. */
export async function ouvrirLePartage({ titre, message, url }: Partage): Promise<boolean> {
  if (navigator.share) {
    try {
      await navigator.share({ title: titre, text: message });
      return true;
    } catch (failure) {
      if ((failure as DOMException).name === 'AbortError') return false;
    }
  }
  await clipboard.write(url ?? message);
  toast.success(i18n.t('share.linkCopied'));
  return true;
}
