import { useTranslation } from 'react-i18next';
import { useAuth } from '#/features/auth/useAuth';
import { useFullProfile, useMyProfile } from '#/features/members/ownProfile';
import { useMyTier } from '#/features/predictions/tierQueries';
import { nomDePalier } from '#/features/predictions/tierReading';
import { useMyXP } from '#/features/progression/xp/xpQueries';
import { masquerEmail } from './summaries';

function useLevelLine(profileLevel: number | null | undefined) {
  const { t } = useTranslation();
  const tierName = useMyTier().data?.currentTier?.name;
  const niveau = useMyXP().data?.level ?? profileLevel;
  const palier = tierName ? nomDePalier(tierName) : undefined;
  if (typeof niveau !== 'number') return palier;
  return palier ? t('refonteV2.reglages.palierNiveau', { palier, niveau }) : t('refonte.parametres.niveau', { niveau });
}

/** Who the member is, from the freshest source that knows. */
export function useIdentity() {
  const { user } = useAuth();
  const full = useFullProfile().data;
  const own = useMyProfile().data;
  const pseudo = full?.username ?? own?.username ?? user?.username ?? '';
  return {
    identifiant: full?.id ?? user?.id ?? pseudo,
    pseudo,
    photoUrl: full?.avatarUrl ?? own?.avatarUrl ?? user?.avatarUrl,
    emailMasque: masquerEmail(full?.email ?? own?.email ?? user?.email),
    ligneNiveau: useLevelLine(full?.level),
  };
}
