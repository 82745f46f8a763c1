import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { BetCancelled } from '#/features/betting/betsApi';
import { lireRefusAnnulation } from '#/features/betting/cancellation/cancelRefusal';
import { useEnvoiUnique } from '#/features/betting/placement/singleFlight';
import { EtapeAnnulation } from '#/features/betting/steps/EtapeAnnulation';
import { FeuilleParier } from './FeuilleParier';

interface FeuilleAnnulationPariProps {
  visible: boolean;
  betId: string;
  /** The opponent's name. */
  adversaire?: string | null;
  envoyer: (betId: string) => Promise<BetCancelled>;
  /** The bet is cancelled: the caller closes the sheet. In hundredths of a ZUV. */
  onAnnule: (refundedAmount: number) => void;
  /** The answer was lost: the bet may be cancelled all the same. */
  onRelire: () => void;
  onClose: () => void;
}

/** Cancels a bet from its own page. */
export function FeuilleAnnulationPari(props: FeuilleAnnulationPariProps) {
  const { visible, betId, adversaire, envoyer, onAnnule, onRelire, onClose } = props;
  const { t } = useTranslation();
  const { enCours, executer } = useEnvoiUnique();
  const [essai, setEssai] = useState<{ visible: boolean; refus: string | null }>({ visible, refus: null });
  if (essai.visible !== visible) setEssai({ visible, refus: null });

  const annuler = async () => {
    setEssai((avant) => ({ ...avant, refus: null }));
    try {
      const { refundedAmount } = await envoyer(betId);
      onAnnule(refundedAmount);
    } catch (failure) {
      const { message, reponsePerdue } = lireRefusAnnulation(failure, t);
      if (reponsePerdue) onRelire();
      setEssai((avant) => ({ ...avant, refus: message }));
    }
  };
  // Nobody leaves while money is on its way.
  const fermer = () => {
    if (!enCours) onClose();
  };

  return (
    <FeuilleParier occupee={enCours} onClose={fermer} titre={t('refonte.pari.resultat.annuler')} visible={visible}>
      {visible ? (
        <EtapeAnnulation
          adversaire={adversaire}
          betId={betId}
          enCours={enCours}
          onAnnuler={() => void executer(annuler)}
          onGarder={fermer}
          refus={essai.refus}
        />
      ) : null}
    </FeuilleParier>
  );
}
