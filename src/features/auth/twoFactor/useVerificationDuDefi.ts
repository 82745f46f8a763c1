import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useAppNavigation } from '#/core/navigation/navigationRef';
import { declineSession } from '#/core/session/farewell';
import { useSingleFlight } from '#/core/useSingleFlight';
import { useUnmountSafeTimers } from '#/core/useUnmountSafeTimers';
import type { OpenedSession } from '#/features/auth/session';
import {
  type DefiDeuxFacteurs,
  defiExpire,
  lireDefi,
  oublierDefi,
  verifierLeDefi,
} from '#/features/auth/twoFactorChallenge';
import { useAuth } from '#/features/auth/useAuth';
import { defiPerime, messageDuRefus } from './refusDuCode';

/** The sign-in that waits for its second factor, from the code to the open session. */
export function useVerificationDuDefi() {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const { loginWithTokens } = useAuth();
  const [defi] = useState(lireDefi);
  const [erreur, setErreur] = useState<string | null>(null);
  const { isRunning: enCours, run: lancer } = useSingleFlight();
  const { isMounted } = useUnmountSafeTimers();

  // It may hold a password: it goes with the screen.
  useEffect(() => oublierDefi, []);

  const recommencer = () => {
    oublierDefi();
    navigation.popTo('Login', { defiExpire: true });
  };

  const ouvrir = ({ accessToken, refreshToken, user }: OpenedSession) => {
    // Who went back while the code was checked doesn't want in any more.
    if (!isMounted()) return declineSession(accessToken);
    oublierDefi();
    return loginWithTokens(accessToken, refreshToken, user);
  };

  const verifier = async (enAttente: DefiDeuxFacteurs, code: string, auRefus?: () => void) => {
    if (defiExpire(enAttente)) return recommencer();
    setErreur(null);
    await verifierLeDefi(enAttente, code)
      .then(ouvrir)
      .catch((refus: unknown) => {
        if (!isMounted()) return;
        if (defiPerime(refus)) return recommencer();
        setErreur(messageDuRefus(refus, t));
        auRefus?.();
      });
  };

  return {
    defi,
    enCours,
    erreur,
    setErreur,
    verifier: (code: string, auRefus?: () => void) => {
      if (defi) lancer(() => verifier(defi, code, auRefus));
    },
  };
}

export type Verification = ReturnType<typeof useVerificationDuDefi>;
