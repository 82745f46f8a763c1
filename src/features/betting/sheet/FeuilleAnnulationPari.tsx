import { useTranslation } from 'react-i18next';
import { type SuitesDAnnulation, useCancelBet } from '#/features/betting/cancellation/useCancelBet';
import { EtapeAnnulation } from '#/features/betting/steps/EtapeAnnulation';
import { FeuilleParier } from './FeuilleParier';

interface FeuilleAnnulationPariProps extends SuitesDAnnulation {
  visible: boolean;
  betId: string;
  eventId?: string | null | undefined;
  /** The opponent's name. */
  adversaire?: string | null | undefined;
  onClose: () => void;
}

/** Cancels a bet from its own page. */
export function FeuilleAnnulationPari(props: FeuilleAnnulationPariProps) {
  const { visible, betId, eventId, adversaire, onClose, ...suites } = props;
  const { t } = useTranslation();
  const { occupee, enCours, refus, annuler } = useCancelBet(visible ? { betId, eventId } : null, suites);
  return (
    <FeuilleParier
      occupee={occupee}
      onClose={onClose}
      page="annulation"
      titre={t('refonte.pari.resultat.annuler')}
      visible={visible}
    >
      {visible ? (
        <EtapeAnnulation
          adversaire={adversaire}
          betId={betId}
          enCours={enCours}
          onAnnuler={annuler}
          onGarder={onClose}
          refus={refus}
        />
      ) : null}
    </FeuilleParier>
  );
}
