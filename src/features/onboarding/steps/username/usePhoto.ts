import { useRef, useState } from 'react';
import { uploadAvatar } from '#/features/profile/avatarUpload';
import { i18n } from '#/i18n/i18n';
import { imagePicker } from '#/platform/imagePicker';
import { showAlert } from '#/ui/dialogs/showAlert';

interface Envoi {
  uri: string;
  adresse: Promise<string>;
  aEchoue?: boolean;
}

const choisir = () =>
  imagePicker.pick({ square: true }).catch(() => {
    showAlert(i18n.t('onboarding.photoUnreadableTitle'), i18n.t('onboarding.photoUnreadableBody'));
    return null;
  });

/** A photo leaves as soon as it is picked, while the member goes on typing. */
export function usePhoto() {
  const [uri, setUri] = useState<string>();
  const envoi = useRef<Envoi | null>(null);

  const envoyer = (file: string) => {
    const parti: Envoi = { uri: file, adresse: uploadAvatar(file) };
    envoi.current = parti;
    setUri(file);
    parti.adresse.catch(() => {
      parti.aEchoue = true;
    });
    return parti.adresse;
  };

  return {
    uri,
    choisir: () =>
      choisir().then((picked) => {
        if (picked) envoyer(picked.uri).catch(() => {});
      }),
    /** Where the photo can be seen, once it has arrived; one that failed is sent again. */
    adresse: async () => {
      const parti = envoi.current;
      return parti?.aEchoue ? envoyer(parti.uri) : parti?.adresse;
    },
  };
}
