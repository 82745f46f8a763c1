import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useOfflineMutation } from '#/core/network/useOfflineMutation';
import { cancelBet } from '#/features/betting/betsApi';
import { useEnvoiUnique } from '#/features/betting/placement/singleFlight';
import { annulerPari, portsDAnnulation } from './cancelPlacedBet';

/**
 * Cancels bets on one event. `annuler` does all of it; `envoyer` and `rafraichir` are for a sheet that tells the member
 * in its own way.
 */
export function useCancelBet(eventId: string | null | undefined, onClose: () => void) {
  const client = useQueryClient();
  const { t } = useTranslation();
  const { enCours, executer } = useEnvoiUnique();
  const [refus, setRefus] = useState<string | null>(null);
  const { mutateAsync: envoyer } = useOfflineMutation({ mutationFn: cancelBet, requiresNetwork: true });
  const ports = portsDAnnulation({ client, eventId, t, envoyer });

  const annuler = (betId: string | null | undefined) =>
    executer(async () => {
      if (!betId) return;
      setRefus(null);
      await annulerPari(betId, ports, { montrerRefus: setRefus, onClose });
    });
  return { enCours, refus, annuler, oublierRefus: () => setRefus(null), envoyer, rafraichir: ports.rafraichir };
}
