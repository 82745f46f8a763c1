import { nomDuFichierDeCarte } from '#/core/links/cardWords';
import { toast } from '#/core/toast';
import { shareImage } from '#/features/sharing/shareImage';
import { i18n } from '#/i18n/i18n';
import { clipboard } from '#/platform/clipboard';
import { files } from '#/platform/files';
import { shareSheet } from '#/platform/share';

const ATTENTE_DES_IMAGES_MS = 3000;

/** Lets a capture wait for the card's pictures, but not for ever. */
export function creerAttenteDesImages() {
  let sontPretes = false;
  let reveiller: (() => void) | undefined;
  return {
    signaler: (pretes: boolean) => {
      sontPretes = pretes;
      if (pretes) reveiller?.();
    },
    attendre: () =>
      new Promise<void>((resolve) => {
        if (sontPretes) return resolve();
        const delai = setTimeout(resolve, ATTENTE_DES_IMAGES_MS);
        reveiller = () => {
          clearTimeout(delai);
          resolve();
        };
      }),
  };
}

/** Without a picture that can be shared, the link goes out alone. */
export async function partagerCarte(image: string | null, lien: string) {
  const title = i18n.t('profile.shareCard.share');
  try {
    if (image && (await shareImage(image, title))) return;
    if ((await shareSheet.open({ title, message: lien })) === 'copied') toast.success(i18n.t('feed.linkCopied'));
  } catch {
    toast.outcome({ type: 'error', message: i18n.t('refonteV2.monProfil.carte.echecPartage') });
  }
}

const enregistrerImage = async (image: string, name: string) =>
  (await files.saveToFolder(image, { name, mimeType: 'image/png' })) === 'saved' ? 'enregistree' : 'annulee';

export async function enregistrerCarte(image: string | null, pseudo: string) {
  const issue = image && (await enregistrerImage(image, nomDuFichierDeCarte(pseudo)).catch(() => null));
  if (issue === 'enregistree') toast.success(i18n.t('refonteV2.monProfil.carte.enregistree'));
  else if (!issue) toast.outcome({ type: 'error', message: i18n.t('refonteV2.monProfil.carte.echecEnregistrement') });
}

export const copierLien = (lien: string) =>
  clipboard.write(lien).then(
    () => toast.success(i18n.t('feed.linkCopied')),
    () => toast.error(i18n.t('refonteV2.monProfil.carte.echecCopie')),
  );
