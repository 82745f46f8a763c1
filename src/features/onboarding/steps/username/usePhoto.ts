import { useRef, useState } from 'react';
import { uploadAvatar } from '#/features/profile/avatarUpload';
import { i18n } from '#/i18n/i18n';
import { imagePicker } from '#/platform/imagePicker';
import { showAlert } from '#/ui/dialogs/showAlert';

interface Envoi {
  uri: string;
  adresse: Promise<string>;
}

const choisir = () =>
  imagePicker.pick({ square: true }).catch(() => {
    showAlert(i18n.t('onboarding.photoUnreadableTitle'), i18n.t('onboarding.photoUnreadableBody'));
    return null;
  });

/** A photo leaves as soon as it is picked, while the member goes on typing. */
export function usePhoto() {
  const [photo, setPhoto] = useState<{ uri: string; echec: boolean } | null>(null);
  const envoi = useRef<Envoi | null>(null);

  const envoyer = (uri: string) => {
    const parti = { uri, adresse: uploadAvatar(uri) };
    envoi.current = parti;
    setPhoto({ uri, echec: false });
    parti.adresse.catch(() => {
      if (envoi.current === parti) setPhoto({ uri, echec: true });
    });
    return parti.adresse;
  };

  return {
    photo,
    choisir: () =>
      choisir().then((picked) => {
        if (picked) envoyer(picked.uri).catch(() => {});
      }),
    /** Where the photo can be seen, once it has arrived; one that failed is sent again. */
    adresse: async () => {
      if (!photo) return;
      return photo.echec ? envoyer(photo.uri) : envoi.current?.adresse;
    },
    retirer: () => {
      envoi.current = null;
      setPhoto(null);
    },
  };
}
