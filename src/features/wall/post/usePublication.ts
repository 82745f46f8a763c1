import { useState } from 'react';
import { keepWords, takeWords } from '#/core/write/unsentWords';
import { failureText, isInDoubt } from '#/features/wall/queries/wallMoney';
import { useCreateKlash } from '#/features/wall/queries/wallMutations';
import { vibrer } from '#/ui/touch/vibrer';
import { FORMULAIRE_VIDE, type FormulaireDeKlash, lireFormulaire } from './postingForm';

export interface OptionsDePublication {
  balanceCentimes: number | null;
  /** Also after a klash was posted, unless the member had left by then. */
  onClose: () => void;
  onSuccess?: (() => void) | undefined;
}

/** Under which the taunt of a klash is kept that wasn't posted. */
const sujetDeLaPique = (eventId: string) => `pique ${eventId}`;
const garderLaPique = (eventId: string, pique = '') => keepWords({ [sujetDeLaPique(eventId)]: pique });

/** The form of a klash on one event, and its posting. Emptying the form starts a new intention. */
export function usePublication(eventId: string, { balanceCentimes, onClose, onSuccess }: OptionsDePublication) {
  const [etat, setEtat] = useState({ eventId, numero: 0, formulaire: FORMULAIRE_VIDE });
  const vide = (avant: typeof etat) => ({ eventId, numero: avant.numero + 1, formulaire: FORMULAIRE_VIDE });
  if (etat.eventId !== eventId) setEtat(vide(etat));

  const changer = (champs: Partial<FormulaireDeKlash>) =>
    setEtat((avant) => ({ ...avant, formulaire: { ...avant.formulaire, ...champs } }));

  const fermer = () => {
    setEtat(vide);
    onClose();
  };

  const { asked, isSending, outcome, submit } = useCreateKlash({
    subject: String(etat.numero),
    onOutcome: ({ type }, { asked: { payload }, isShown }) => {
      if (type === 'refused') vibrer('refus');
      if (type !== 'done') {
        // The form was emptied when the member left.
        if (!isShown) garderLaPique(eventId, payload.taunt);
        return;
      }
      vibrer('klashPose');
      if (isShown) fermer();
      onSuccess?.();
    },
  });

  // Once the klash has left, a lower balance may be its own doing: it must not stand in the way of a retry.
  const solde = asked && (isSending || outcome?.type === 'unknown') ? asked.balance : balanceCentimes;
  const lecture = lireFormulaire(eventId, etat.formulaire, solde);
  return {
    formulaire: etat.formulaire,
    lecture,
    solde,
    /** A press that is on its way moves nothing; after a lost answer, the balance tells whether it went through. */
    soldeMontre: isSending ? solde : balanceCentimes,
    enEnvoi: isSending,
    erreur: outcome && outcome.type !== 'done' ? failureText(outcome) : null,
    enDoute: isInDoubt(outcome),
    changer,
    /** For the field, when it opens. */
    reprendrePique: () => {
      const pique = takeWords(sujetDeLaPique(eventId));
      if (pique && !etat.formulaire.pique) changer({ pique });
    },
    handlePublier: () => {
      if (lecture.payload) submit({ payload: lecture.payload, balance: solde });
    },
    fermer,
  };
}

export type Publication = ReturnType<typeof usePublication>;
