import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { Routes } from '#/core/navigation/navigationRef';
import { useCompteARebours } from '#/core/useCompteARebours';
import { useSingleFlight } from '#/core/useSingleFlight';
import { verifyEmailOTP } from '#/features/auth/authApi';
import { envoiEmailIndisponible } from '#/features/auth/authErrors';
import { getLocalInterests } from '#/features/auth/corridorMarkers';
import { chiffresSaisis, LONGUEUR_CODE } from '#/features/auth/fields/codeDigits';
import { useOnboardingSession } from '#/features/auth/useOnboardingSession';
import { codeParrainagePourInscription } from '#/features/onboarding/corridor/referral/codeParrainage';
import { useReferralContext } from '#/features/progression/referral/ReferralProvider';
import { clipboard } from '#/platform/clipboard';
import { codeColle } from './codeTexts';
import { cleDuRefus, cleDuRenvoiRefuse } from './otpRefusals';
import { forgetSentCodes, sendCode } from './sentCode';

interface Renvois {
  /** How many new codes have been sent. */
  nombre: number;
  /** The latest one was sent just now. */
  fait: boolean;
  /** The server can't send e-mail at the moment. */
  impossible: boolean;
}

interface DemandeDeCode extends Pick<Routes['OtpVerify'], 'email' | 'contexte'> {
  /** Seconds before another code may be asked for. */
  attente: number;
  /** Gives the focus back to the field. */
  viserLeChamp: () => void;
}

const RENVOIS_AVANT_LES_ISSUES = 2;

const lireLeCodeCopie = () => clipboard.read().then(codeColle, () => null);

/** The address and the code open an account, or create it with what the newcomer chose on the way. */
function useOuvertureParCode(email: string) {
  const { pendingReferralCode, setPendingReferralCode } = useReferralContext();
  const ouvrirSession = useOnboardingSession();
  return async (code: string) => {
    const interets = await getLocalInterests();
    const parrainage = codeParrainagePourInscription(pendingReferralCode);
    const session = await verifyEmailOTP(email, code, interets, parrainage);
    forgetSentCodes();
    if (parrainage && !session.requiresTwoFactor && session.isNewUser) setPendingReferralCode(null);
    await ouvrirSession(session);
  };
}

/** The code that came by e-mail: typed or pasted, checked at its last digit, and sent again when it doesn't come. */
export function useCodeRecu({ email, contexte, attente, viserLeChamp }: DemandeDeCode) {
  const { t } = useTranslation();
  const ouvrir = useOuvertureParCode(email);
  const [code, setCode] = useState('');
  const [erreur, setErreur] = useState<string | null>(null);
  const [renvois, setRenvois] = useState<Renvois>({ nombre: 0, fait: false, impossible: false });
  const [reste, repartir] = useCompteARebours(attente);
  const { isRunning: enCours, run: lancer } = useSingleFlight();
  const renvoi = useSingleFlight();

  const refuser = (failure: unknown) => {
    setErreur(t(cleDuRefus(failure)));
    viserLeChamp();
  };

  const saisir = (texte: string) => {
    if (enCours) return;
    const chiffres = chiffresSaisis(texte);
    setCode(chiffres);
    setErreur(null);
    // Emptied in every case: behind a second factor, this page waits for another code.
    if (chiffres.length === LONGUEUR_CODE)
      lancer(() =>
        ouvrir(chiffres)
          .catch(refuser)
          .then(() => setCode('')),
      );
  };

  const recommencer = (attente: number) => {
    repartir(attente);
    setCode('');
    setRenvois({ nombre: renvois.nombre + 1, fait: true, impossible: false });
    viserLeChamp();
  };

  const refuserLeRenvoi = (failure: unknown) => {
    setErreur(t(cleDuRenvoiRefuse(failure)));
    if (envoiEmailIndisponible(failure)) setRenvois({ ...renvois, fait: false, impossible: true });
  };

  const coller = async () => {
    if (enCours) return;
    const copie = await lireLeCodeCopie();
    if (copie) saisir(copie);
    else setErreur(t('onboarding.otpPasteNoCode'));
  };

  const renvoyer = () => {
    if (reste > 0) return;
    setErreur(null);
    setRenvois({ ...renvois, fait: false });
    renvoi.run(() => sendCode(email, contexte).then(recommencer, refuserLeRenvoi));
  };

  const autresIssues = !enCours && (renvois.nombre >= RENVOIS_AVANT_LES_ISSUES || renvois.impossible);
  return { code, erreur, enCours, saisir, coller, reste, renvoyer, renvoye: renvois.fait, autresIssues };
}

export type CodeRecu = ReturnType<typeof useCodeRecu>;
