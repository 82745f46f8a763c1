import { Image } from 'expo-image';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import { retryText } from '#/core/write/failures';
import { cloudinaryPresets } from '#/design/images/cdn';
import { getOptimizedAvatarUrl } from '#/design/images/cdnVariants';
import { PROFIL_VERRE } from '#/design/tokens/surfaceColors';
import { useAuth } from '#/features/auth/useAuth';
import { pickCover, pickPhoto } from '#/features/profile/pickProfilePicture';
import { usePictureUpload } from '#/features/profile/usePictureUpload';
import { useSavedProfile } from '#/features/profile/useSavedProfile';
import { showAlert } from '#/ui/dialogs/showAlert';

const PHOTO_QUALITY = 0.85;
const LONGEST_PREFETCH_MS = 3000;

const KINDS = {
  avatar: {
    pick: () => pickPhoto(PHOTO_QUALITY),
    picture: 'photo',
    field: 'avatarUrl',
    rendition: (url: string) => getOptimizedAvatarUrl(url, PROFIL_VERRE.avatar),
    done: 'profile.avatarUpdated',
    failed: 'refonteV2.monProfil.photo.echecAvatar',
  },
  couverture: {
    pick: pickCover,
    picture: 'couverture',
    field: 'coverUrl',
    rendition: (url: string) => cloudinaryPresets.profileHeaderCover(url),
    done: 'profile.coverUpdated',
    failed: 'refonteV2.monProfil.photo.echecCouverture',
  },
} as const;

type Kind = keyof typeof KINDS;

/** Ends once the poster can show the served picture without a blank, or is no longer worth waiting for. */
const chargerImageServie = (kind: Kind, url: string) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, LONGEST_PREFETCH_MS);
    const end = () => {
      clearTimeout(timer);
      resolve();
    };
    Image.prefetch(KINDS[kind].rendition(url) ?? url).then(end, end);
  });

/** Changes the photo or the cover in place. `preview` is the picked file, shown until the served picture is there. */
export function usePictureChange(kind: Kind) {
  const { t } = useTranslation();
  const { pick, picture, field, done, failed } = KINDS[kind];
  const held = useAuth().user?.[field];
  const { mutateAsync: upload } = usePictureUpload(picture);
  const tellSaved = useSavedProfile();
  const { run: lancer } = useSingleFlight();
  const [preview, setPreview] = useState<string>();

  const send = async (file: string) => {
    const url = await upload({ file, held });
    await tellSaved({ [field]: url }, { rereads: true }).catch(() => {});
    return url;
  };

  const changerImageProfil = async () => {
    const file = await pick();
    if (!file) return;
    setPreview(file);
    const dropPreview = () => setPreview((shown) => (shown === file ? undefined : shown));
    await send(file).then(
      (url) => {
        chargerImageServie(kind, url).then(dropPreview);
        toast.success(t(done));
      },
      (failure: unknown) => {
        dropPreview();
        const reason = retryText(failure, t(failed));
        if (reason) showAlert(t('profile.edit.errorTitle'), reason);
      },
    );
  };

  return { preview, change: () => lancer(changerImageProfil) };
}
