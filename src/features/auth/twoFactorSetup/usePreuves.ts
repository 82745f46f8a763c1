import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSingleFlight } from '#/core/useSingleFlight';
import { envoiEmailIndisponible, statutErreurAuth } from '#/features/auth/authErrors';
import { LONGUEUR_CODE } from '#/features/auth/fields/codeDigits';
import type { SecurityProof } from '#/features/auth/twoFactorApi';

export interface DemandeDePreuves {
  visible: boolean;
  /** The account has none: a code sent by e-mail takes its place. */
  sansMotDePasse: boolean;
  /** The owner's request is on its way. */
  enCours: boolean;
  onValider: (code: string, preuve: SecurityProof) => void;
  /** Asks for the code by e-mail. May say how long to wait before the next one. */
  // biome-ignore lint/suspicious/noConfusingVoidType: a sending that answers nothing is fine.
  onEnvoyerCode: () => Promise<{ resendCooldownSec?: number } | void>;
  onEffacerErreur?: (() => void) | undefined;
  /** Raised each time the server refuses the app's code. */
  codeRefuse?: number;
  /** Raised each time the server refuses the code sent by e-mail. */
  codeEmailRefuse?: number;
}

const VIDE = {
  code: '',
  motDePasse: '',
  codeEmail: '',
  rienAColler: false,
  /** Codes sent by e-mail, and the seconds from the last one to the next. */
  envois: 0,
  attente: 0,
  erreur: null as string | null,
};

function cleDeLEnvoiManque(panne: unknown) {
  if (envoiEmailIndisponible(panne)) return 'auth.emailDeliveryUnavailable';
  return statutErreurAuth(panne) === 429 ? 'errors.rateLimit' : 'profile.edit.codeSendError';
}

/** What the member types to prove who they are, fresh at each opening of the page. */
export function usePreuves({
  visible,
  sansMotDePasse,
  enCours,
  onValider,
  onEnvoyerCode,
  onEffacerErreur,
  codeRefuse = 0,
  codeEmailRefuse = 0,
}: DemandeDePreuves) {
  const { t } = useTranslation();
  const [saisie, setSaisie] = useState({ ...VIDE, ouverture: 0 });
  const [vus, setVus] = useState({ visible: false, codeRefuse, codeEmailRefuse });
  const { isRunning: envoiEnCours, run: lancer } = useSingleFlight();

  const changer = (change: Partial<typeof VIDE>) => setSaisie((actuelle) => ({ ...actuelle, ...change }));

  if (vus.visible !== visible || vus.codeRefuse !== codeRefuse || vus.codeEmailRefuse !== codeEmailRefuse) {
    setVus({ visible, codeRefuse, codeEmailRefuse });
    if (visible && !vus.visible) setSaisie({ ...VIDE, ouverture: saisie.ouverture + 1 });
    else if (vus.codeEmailRefuse !== codeEmailRefuse && codeEmailRefuse > 0) changer({ code: '', codeEmail: '' });
    else if (vus.codeRefuse !== codeRefuse && codeRefuse > 0) changer({ code: '' });
  }

  const { ouverture, code } = saisie;

  const preuveDe = ({ codeEmail, motDePasse }: typeof VIDE): SecurityProof | null => {
    if (sansMotDePasse) return codeEmail.length === LONGUEUR_CODE ? { emailCode: codeEmail } : null;
    return motDePasse ? { password: motDePasse } : null;
  };
  const preuve = preuveDe(saisie);
  const prete = code.length === LONGUEUR_CODE && preuve !== null && !enCours;

  const envoyerCode = () => {
    /** An answer that belongs to an earlier opening changes nothing. */
    const changerIci = (change: Partial<typeof VIDE>) =>
      setSaisie((actuelle) => (actuelle.ouverture === ouverture ? { ...actuelle, ...change } : actuelle));
    lancer(() => {
      changer({ erreur: null });
      onEffacerErreur?.();
      return onEnvoyerCode().then(
        (reponse) => changerIci({ envois: saisie.envois + 1, attente: reponse?.resendCooldownSec ?? 0 }),
        (panne: unknown) => changerIci({ erreur: t(cleDeLEnvoiManque(panne)) }),
      );
    });
  };

  const confirmer = (chiffres: string, avec: SecurityProof) => {
    // Else it would stand in the place of the answer.
    changer({ erreur: null });
    onValider(chiffres, avec);
  };

  return {
    saisie,
    prete,
    envoiEnCours,
    envoyerCode,
    saisirCode: (chiffres: string) => {
      changer({ code: chiffres, rienAColler: false });
      if (chiffres.length === LONGUEUR_CODE && preuve && !enCours) confirmer(chiffres, preuve);
    },
    saisirCodeEmail: (codeEmail: string) => changer({ codeEmail, rienAColler: false }),
    saisirMotDePasse: (motDePasse: string) => changer({ motDePasse }),
    signalerRien: () => changer({ rienAColler: true }),
    valider: () => {
      if (prete && preuve) confirmer(code, preuve);
    },
  };
}

export type Preuves = ReturnType<typeof usePreuves>;
