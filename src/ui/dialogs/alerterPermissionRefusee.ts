import type { TFunction } from 'i18next';
import { links } from '#/platform/links';
import { showAlert } from './showAlert';

/** Says what a refused permission is for, and leads to the settings once only they can grant it. */
export function alerterPermissionRefusee(t: TFunction, kind: 'micro' | 'microAppel', canAskAgain: boolean) {
  if (canAskAgain) return showAlert(t(`permissions.${kind}.titre`), t(`permissions.${kind}.phrase`));
  showAlert(t(`permissions.${kind}.titreBloque`), t(`permissions.${kind}.phraseBloque`), [
    { text: t('permissions.plusTard'), style: 'cancel' },
    { text: t('permissions.ouvrirReglages'), onPress: () => void links.openSettings().catch(() => {}) },
  ]);
}
