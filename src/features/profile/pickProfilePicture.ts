import { i18n } from '#/i18n/i18n';
import { imagePicker } from '#/platform/imagePicker';
import { showAlert } from '#/ui/dialogs/showAlert';
import { qualiteCouverture } from './edit/updatePayload';
import { ASPECT_AFFICHE } from './poster/posterGeometry';

const tellUnreadable = () => {
  showAlert(i18n.t('onboarding.photoUnreadableTitle'), i18n.t('onboarding.photoUnreadableBody'));
  return null;
};

async function pick(options: Parameters<typeof imagePicker.pick>[0]) {
  if (!imagePicker.isAvailable) {
    showAlert(i18n.t('common.comingSoon'), i18n.t('refonteV2.monProfil.photo.indisponible'));
    return;
  }
  return (await imagePicker.pick(options).catch(tellUnreadable))?.uri;
}

/** Both answer the picked file's address, or nothing. */
export const pickPhoto = (quality: number) => pick({ square: true, quality });
export const pickCover = () => pick({ aspect: ASPECT_AFFICHE, quality: qualiteCouverture() });
