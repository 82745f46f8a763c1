import { useState } from 'react';
import { eachOnce } from '#/core/eachOnce';
import { useComptePronostics, useHistoriquePronostics } from '#/features/predictions/predictionQueries';
import type { FiltreDePronostics, Prediction, PredictionPage } from '#/features/predictions/records';

export const FILTRES_HISTORIQUE = [
  { filtre: 'ALL', mot: 'tous' },
  { filtre: 'PENDING', mot: 'enAttente' },
  { filtre: 'CORRECT', mot: 'justes' },
  { filtre: 'INCORRECT', mot: 'faux' },
] as const;

export const cleDuPronostic = ({ id }: Prediction) => id;

function usePronosticsDe(pages: PredictionPage[] | undefined) {
  'use memo';
  return eachOnce(pages?.flatMap(({ data }) => data) ?? []);
}

/** The member's predictions under the chosen filter, and how many each filter holds. */
export function useHistorique(enabled: boolean) {
  const [filtre, choisirFiltre] = useState<FiltreDePronostics>('ALL');
  const requetes = {
    ALL: useHistoriquePronostics('ALL', { enabled }),
    PENDING: useHistoriquePronostics('PENDING', { enabled }),
    CORRECT: useHistoriquePronostics('CORRECT', { enabled: enabled && filtre === 'CORRECT' }),
    INCORRECT: useHistoriquePronostics('INCORRECT', { enabled: enabled && filtre === 'INCORRECT' }),
  };
  const justes = useComptePronostics('CORRECT', { enabled });
  const faux = useComptePronostics('INCORRECT', { enabled });

  const total = (de: FiltreDePronostics) => requetes[de].data?.pages[0]?.pagination.total ?? null;
  const comptes = {
    ALL: total('ALL'),
    PENDING: total('PENDING'),
    CORRECT: justes.data ?? total('CORRECT'),
    INCORRECT: faux.data ?? total('INCORRECT'),
  };

  return {
    filtre,
    choisirFiltre,
    comptes,
    resolus: comptes.CORRECT === null || comptes.INCORRECT === null ? null : comptes.CORRECT + comptes.INCORRECT,
    requete: requetes[filtre],
    montres: usePronosticsDe(requetes[filtre].data?.pages),
    tous: usePronosticsDe(requetes.ALL.data?.pages),
    enAttente: usePronosticsDe(requetes.PENDING.data?.pages),
    /** Null until the unfiltered history has answered. */
    ilEnReste: requetes.ALL.data ? requetes.ALL.hasNextPage : null,
  };
}

export type Historique = ReturnType<typeof useHistorique>;
