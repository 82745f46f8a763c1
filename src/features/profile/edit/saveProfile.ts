import type { ProfileChange } from '#/features/members/accountRecords';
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

export interface ProfileRequests {
  update: (change: ProfileChange) => Promise<unknown>;
  /** Each answers the new picture's address. */
  upload: Record<PictureField, (picture: { file: string; held: string | null }) => Promise<string>>;
}

/** The texts first, then each new picture. It stops at the first failure, and says how far it came. */
export async function saveProfile(
  baseline: SaisieProfil,
  form: SaisieProfil,
  { update, upload }: ProfileRequests,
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
    if (estLocale(form.photo)) stored.avatarUrl = await upload.photo({ file: form.photo, held: held.avatarUrl });
    stage = 'couverture';
    if (estLocale(form.couverture)) {
      stored.coverUrl = await upload.couverture({ file: form.couverture, held: held.coverUrl });
    }
  } catch (failure) {
    failed = { stage, failure };
  }
  const { username, bio, avatarUrl, coverUrl } = { ...held, ...stored };
  return { saved: { pseudo: username, bio, photo: avatarUrl, couverture: coverUrl }, stored, failed };
}
