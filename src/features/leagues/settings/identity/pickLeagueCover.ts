import { i18n } from '#/i18n/i18n';
import { imagePicker } from '#/platform/imagePicker';
import { showAlert } from '#/ui/dialogs/showAlert';

const tellUnreadable = () =>
  showAlert(i18n.t('onboarding.photoUnreadableTitle'), i18n.t('onboarding.photoUnreadableBody'));

export function pickLeagueCover(onPicked: (uri: string) => void) {
  if (!imagePicker.isAvailable) return showAlert(i18n.t('common.soon'), i18n.t('groups.bannerNeedsBuild'));
  imagePicker.pick({ aspect: [4, 3], quality: 0.85 }).then((image) => image && onPicked(image.uri), tellUnreadable);
}
