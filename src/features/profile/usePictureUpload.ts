import { useWrite } from '#/core/write/useWrite';
import { getFullProfile } from '#/features/members/profileApi';
import { uploadAvatar, uploadCover } from './avatarUpload';

const KINDS = {
  photo: { upload: uploadAvatar, field: 'avatarUrl' },
  couverture: { upload: uploadCover, field: 'coverUrl' },
} as const;

interface Picture {
  /** On the phone. */
  file: string;
  /** The address of the picture that it replaces. */
  held: string | null | undefined;
}

/** Makes a file the member's photo or cover, and answers its address. Whoever sends it tells a failure. */
export function usePictureUpload(kind: keyof typeof KINDS) {
  const { upload, field } = KINDS[kind];
  return useWrite({
    mutationFn: ({ file }: Picture) => upload(file),
    lookUp: async ({ held }) => {
      const address = (await getFullProfile())[field];
      return address && address !== held ? { answer: address } : null;
    },
    refusal: null,
  });
}
