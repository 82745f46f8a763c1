import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useOfflineMutation } from '#/core/network/useOfflineMutation';
import { useSession } from '#/core/session/SessionContext';
import { type CascadeBody, placeCascadeBet } from '#/features/betting/betsApi';
import { MIN_BET_AMOUNT } from '#/features/betting/rules/stakes';
import type { Event } from '#/features/events/event';
import { createPlacement, type PortsDuPlacement, type Tentative } from './placeBet';
import { portsDuPlacement } from './placementPorts';
import type { ResultatDuPari } from './placementResult';
import { useEnvoiUnique } from './singleFlight';

interface Feuille {
  event: Event;
  visible: boolean;
  /** The league from which the sheet was opened. */
  groupId?: string | null;
  /** Offers the bet to one member instead. */
  envoyerDefi?: PortsDuPlacement['envoyerDefi'];
  onBetPlaced?: (issue: string, amount: number) => void;
  onClose: () => void;
  /** There is a result to show, or a better one. */
  onResultat: (resultat: ResultatDuPari) => void;
  /** The stake is too small: the member has to choose another. */
  onMiseTropPetite: () => void;
}

interface Envoi {
  body: CascadeBody;
  key: string;
}

const sansDefi = () => Promise.reject(new Error('This sheet offers no challenge'));

/** Places the bets of one sheet: one key an attempt, and only the latest attempt changes what is shown. */
export function usePlaceBet(feuille: Feuille) {
  const { event, visible, groupId, envoyerDefi = sansDefi } = feuille;
  const client = useQueryClient();
  const { t } = useTranslation();
  const userId = useSession().user?.id ?? '';
  const { enCours, ouvrirIntention, executer } = useEnvoiUnique();
  const [placement] = useState(createPlacement);
  const [tentative, setTentative] = useState<Tentative | null>(null);
  const [resultat, setResultat] = useState<ResultatDuPari | null>(null);
  const [plancher, setPlancher] = useState(MIN_BET_AMOUNT);
  const montree = useRef(false);
  const { mutateAsync } = useOfflineMutation({
    mutationFn: ({ body, key }: Envoi) => placeCascadeBet(body, { idempotencyKey: key }),
    requiresNetwork: true,
  });

  useEffect(() => {
    montree.current = visible;
    return () => {
      montree.current = false;
    };
  }, [visible]);

  const envoyer: PortsDuPlacement['envoyer'] = (body, key) => mutateAsync({ body, key });
  const ports = portsDuPlacement({ client, event, userId, t, envoyer, envoyerDefi });

  const placer = (choix: Omit<Tentative, 'eventId'>) =>
    executer((key) =>
      placement.placer({ ...choix, eventId: event.id }, key, ports, {
        peutMontrer: () => montree.current,
        commencer: setTentative,
        montrer: (nouveau) => {
          setResultat(nouveau);
          feuille.onResultat(nouveau);
        },
        revenirAuChoix: (servi) => {
          if (servi !== null) setPlancher(servi);
          feuille.onMiseTropPetite();
        },
        plancher: () => plancher,
        groupId,
        onBetPlaced: feuille.onBetPlaced,
        onClose: feuille.onClose,
      }),
    );

  return {
    enCours,
    /** The stake and outcome that the result is about. */
    tentative,
    resultat,
    /** The smallest stake as a refusal named it, in hundredths of a ZUV. */
    plancher,
    placer,
    ouvrirIntention,
  };
}
