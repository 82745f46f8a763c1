import type { ProfileChange } from '#/features/members/accountRecords';
import { uploadAvatar, uploadCover } from '#/features/profile/avatarUpload';
import { estLocale, type PictureField, type SaisieProfil } from './editRules';
import { chargeDeModification } from './updatePayload';

export type SaveStage = 'texte' | PictureField;

interface Outcome {
  /** What the server holds now. */
  saved: SaisieProfil;
  /** The part of it that this save stored. */
  stored: ProfileChange;
  failed?: { stage: SaveStage; failure: unknown };
}

const served = ({ pseudo, bio, photo, couverture }: SaisieProfil) => ({
  username: pseudo,
  bio,
  avatarUrl: photo,
  coverUrl: couverture,
});

/** The texts first, then each new picture. It stops at the first failure, and says how far it came. */
export async function saveProfile(
  baseline: SaisieProfil,
  form: SaisieProfil,
  update: (change: ProfileChange) => Promise<unknown>,
): Promise<Outcome> {
  const held = served(baseline);
  // A file on the phone goes out by its own upload, which also makes it the member's picture.
  const kept = (field: PictureField) => (estLocale(form[field]) ? baseline[field] : form[field]);
  const payload = chargeDeModification(held, served({ ...form, photo: kept('photo'), couverture: kept('couverture') }));
  const stored: ProfileChange = {};
  let stage: SaveStage = 'texte';
  let failed: Outcome['failed'];
  try {
    if (Object.keys(payload).length > 0) await update(payload);
    Object.assign(stored, payload);
    stage = 'photo';
    if (estLocale(form.photo)) stored.avatarUrl = await uploadAvatar(form.photo);
    stage = 'couverture';
    if (estLocale(form.couverture)) stored.coverUrl = await uploadCover(form.couverture);
  } catch (failure) {
    failed = { stage, failure };
  }
  const { username, bio, avatarUrl, coverUrl } = { ...held, ...stored };
  return { saved: { pseudo: username, bio, photo: avatarUrl, couverture: coverUrl }, stored, failed };
}
