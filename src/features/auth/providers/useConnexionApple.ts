import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSingleFlight } from '#/core/useSingleFlight';
import { appleSignIn } from '#/features/auth/authApi';
import { useOnboardingSession } from '#/features/auth/useOnboardingSession';
import { appleDisponible, cleErreurApple, demanderIdentiteApple, estAnnulationApple } from './appleSignIn';

/** False until the device has said that it offers it. */
export function useAppleDisponible() {
  const [disponible, setDisponible] = useState(false);
  useEffect(() => {
    let monte = true;
    appleDisponible().then(
      (reponse) => monte && setDisponible(reponse),
      () => {},
    );
    return () => {
      monte = false;
    };
  }, []);
  return disponible;
}

interface Options {
  interets?: readonly string[] | undefined;
  onErreur: (message: string) => void;
}

export function useConnexionApple({ interets, onErreur }: Options) {
  const { t } = useTranslation();
  const ouvrir = useOnboardingSession();
  const { isRunning: enCours, run: lancer } = useSingleFlight();

  const connecter = () =>
    lancer(() =>
      demanderIdentiteApple()
        .then((identite) => appleSignIn(identite, interets))
        .then(ouvrir)
        .catch((refus: unknown) => {
          if (!estAnnulationApple(refus)) onErreur(t(cleErreurApple(refus)));
        }),
    );

  return { enCours, connecter };
}
