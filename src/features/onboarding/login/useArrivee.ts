import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { Routes } from '#/core/navigation/navigationRef';

/**
 * Why a sign-in sent the member back here. `onRetour` runs again each time one does, also while this page was waiting
 * under another one.
 */
export function useArrivee(onRetour: (arrivee: { parMotDePasse: boolean; message: string }) => void) {
  const { t } = useTranslation();
  const { params } = useRoute<RouteProp<Routes, 'Login'>>();
  const [lus, setLus] = useState<typeof params>();
  if (params === lus) return;
  setLus(params);
  if (params?.deuxFacteurs === true) onRetour({ parMotDePasse: true, message: t('auth.twoFactorUsePassword') });
  else if (params?.defiExpire === true) {
    onRetour({ parMotDePasse: false, message: t('auth.twoFactorChallengeExpired') });
  }
}
