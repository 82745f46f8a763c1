import type { TFunction } from 'i18next';
import { i18n } from '#/i18n/i18n';
import { showAlert } from '#/ui/dialogs/showAlert';
import { refusDeReglageLigue } from './refusDeReglageLigue';

type Title =
  | `groups.${'errorTitle' | 'errorCreate' | 'errorLeave' | 'errorInvitationRespond' | 'joinError'}`
  | `groups.${'updateFailedTitle' | 'deleteGroupFailedTitle' | 'shareInviteErrorTitle'}`
  | `ligueReglages.quitter.${'transfertEchoueTitre' | 'departEchoueTitre'}`;
type Reason = (failure: unknown, t: TFunction) => string | undefined;

/** The reason of a league's refusal is too long for a toast: a window tells it, and no toast is left to show. */
export const inWindow = (title: Title, reason: Reason) => (failure: unknown) => {
  showAlert(i18n.t(title), reason(failure, i18n.t));
  return null;
};

/** The same, but a setting of the league that stands in the way is told first. */
export const settingOr = (title: Title, reason: Reason) => (failure: unknown) => {
  const setting = refusDeReglageLigue(failure);
  if (!setting) return inWindow(title, reason)(failure);
  showAlert(i18n.t('ligueReglages.refus.titre'), i18n.t(setting.cle));
  return null;
};
