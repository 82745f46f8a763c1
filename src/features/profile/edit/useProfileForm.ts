import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { useSingleFlight } from '#/core/useSingleFlight';
import { retryText } from '#/core/write/failures';
import { useAuth } from '#/features/auth/useAuth';
import { useFullProfile, useMyProfile } from '#/features/members/ownProfile';
import { pickCover, pickPhoto } from '#/features/profile/pickProfilePicture';
import { usePictureUpload } from '#/features/profile/usePictureUpload';
import { useSavedProfile } from '#/features/profile/useSavedProfile';
import { useUpdateProfile } from '#/features/settings/account/accountQueries';
import { showAlert } from '#/ui/dialogs/showAlert';
import { champsModifies, estLocale, type PictureField, pseudoAccepte, reprendre, type SaisieProfil } from './editRules';
import { raisonEchecProfil, refusalOf } from './failureReasons';
import { type FieldRefusal, fieldRefusal } from './fieldRefusal';
import { saveProfile } from './saveProfile';
import { useVerdictPseudo } from './useVerdictPseudo';

const PHOTO_QUALITY = 0.7;
const EMPTY: SaisieProfil = { pseudo: '', bio: '', photo: null, couverture: null };

/** A blank address would pass for a file on the phone. */
const pictureOf = (...addresses: (string | null | undefined)[]) => addresses.find((one) => one?.trim()) ?? null;

/** What the server holds, once both of its records have come or failed. */
function useServedForm() {
  const { user } = useAuth();
  // Another phone may have changed it.
  const own = useMyProfile({ refetchOnMount: 'always' });
  const full = useFullProfile({ refetchOnMount: 'always' });
  const isSettled = !own.isPending && !full.isPending;
  const isKnown = isSettled && Boolean(own.data ?? full.data);
  const form: SaisieProfil = {
    pseudo: own.data?.username ?? full.data?.username ?? user?.username ?? '',
    // Shown empty, a bio that couldn't be read would be written over unseen.
    bio: (own.data ?? user)?.bio ?? '',
    photo: pictureOf(full.data?.avatarUrl, own.data?.avatarUrl),
    couverture: pictureOf(full.data?.coverUrl, own.data?.coverUrl),
  };
  return {
    served: isKnown ? form : undefined,
    full: full.data,
    hasFailed: isSettled && !isKnown,
    retry: () => void Promise.all([own.refetch(), full.refetch()]),
  };
}

/** The edit form against what the server holds, and its save. */
export function useProfileForm() {
  const { t } = useTranslation();
  const { served, full, hasFailed, retry } = useServedForm();
  const { mutateAsync: update } = useUpdateProfile();
  const upload = {
    photo: usePictureUpload('photo').mutateAsync,
    couverture: usePictureUpload('couverture').mutateAsync,
  };
  const tellSaved = useSavedProfile();
  const { isRunning: isSaving, run: lancer } = useSingleFlight();
  const [lastServed, setLastServed] = useState(served);
  const [baseline, setBaseline] = useState(served);
  const [saisie, setSaisie] = useState(served ?? EMPTY);
  const [isSaved, setSaved] = useState(false);
  const [lastRefusal, setLastRefusal] = useState<FieldRefusal>();
  const checked = useVerdictPseudo(saisie.pseudo, baseline?.pseudo ?? '');
  const refusal = lastRefusal && saisie[lastRefusal.field] === lastRefusal.sent ? lastRefusal : undefined;
  const verdict = refusal?.verdict ? { etat: refusal.verdict, suggestions: [] } : checked;

  if (served && !isSaving && (!lastServed || champsModifies(lastServed, served).length > 0)) {
    setLastServed(served);
    setBaseline(served);
    setSaisie(baseline ? reprendre(saisie, baseline, served) : served);
  }

  const change = (fields: Partial<SaisieProfil>) => setSaisie((form) => ({ ...form, ...fields }));
  const changed = baseline ? champsModifies(baseline, saisie) : [];
  const peutEnregistrer = changed.length > 0 && pseudoAccepte(verdict.etat) && !isSaving;

  const acter = (saved: SaisieProfil) => {
    const sent = (form: SaisieProfil, field: PictureField) =>
      estLocale(form[field]) && saved[field] !== baseline?.[field] ? saved[field] : form[field];
    setSaisie((form) => ({ ...form, photo: sent(form, 'photo'), couverture: sent(form, 'couverture') }));
    setBaseline(saved);
  };

  const save = async (from: SaisieProfil) => {
    const session = generationDeSession();
    setLastRefusal(undefined);
    const { saved, stored, failed } = await saveProfile(from, saisie, { update, upload });
    if (!sessionToujours(session)) return;
    const hasStored = Object.keys(stored).length > 0;
    if (hasStored) {
      tellSaved(stored).catch(() => {});
      acter(saved);
    }
    if (!failed) {
      toast.success(t('profile.edit.successMessage'));
      return setSaved(true);
    }
    const cause = raisonEchecProfil(...refusalOf(failed.failure));
    // What the connection did is no fault of a field, and would stand there long after it is back.
    if (/^(pseudo|image)/.test(cause)) setLastRefusal(fieldRefusal(failed.stage, cause, saisie, changed));
    const reason = retryText(failed.failure, t(`refonte.profilModifier.echec.${cause}`)) ?? '';
    showAlert(
      t(`refonte.profilModifier.echecTitre.${failed.stage}`),
      hasStored ? `${reason} ${t('refonte.profilModifier.resteEnregistre')}` : reason,
    );
  };

  const choisirImage = async (field: PictureField) => {
    const file = await (field === 'photo' ? pickPhoto(PHOTO_QUALITY) : pickCover());
    if (file) change({ [field]: file });
  };

  const enregistrer = () => {
    if (baseline && peutEnregistrer) lancer(() => save(baseline));
  };

  return {
    baseline,
    saisie,
    changed,
    verdict,
    refusal,
    full,
    hasFailed,
    isSaving,
    isSaved,
    peutEnregistrer,
    change,
    choisirImage,
    enregistrer,
    retry,
  };
}

export type ProfileForm = ReturnType<typeof useProfileForm>;
