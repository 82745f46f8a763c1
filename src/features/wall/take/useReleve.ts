import { useState } from 'react';
import { saysGone } from '#/core/write/failures';
import { type CauseDeRefus, causeRefusDefinitif } from '#/features/wall/api/wallErrors';
import { plusAvance } from '#/features/wall/cards/cardModel';
import type { Klash } from '#/features/wall/klash';
import {
  failureOf,
  failureText,
  type PriseConfirmee,
  priseEnDoute,
  priseRetrouvee,
  prisesSansReponse,
  type Take,
} from '#/features/wall/queries/wallMoney';
import { useAcceptKlash } from '#/features/wall/queries/wallMutations';
import { useWallBet } from '#/features/wall/queries/wallQueries';
import { type MomentDeVibration, vibrer } from '#/ui/touch/vibrer';
import { bornesDeReleve, lireReponseDeReleve, plageDeReleve, validerAcceptation } from './takeRules';

export interface OptionsDeReleve {
  balanceCentimes: number | null;
  /** With the klash as it was before the take. */
  onSuccess?: ((klash: Klash) => void) | undefined;
  onDefinitivelyTaken?: ((klash: Klash, cause: CauseDeRefus) => void) | undefined;
}

export interface PriseFaite {
  type: 'releve';
  montant: number;
  betId: string | null;
  /** Null when the answer doesn't say what remains. */
  apres: Klash | null;
}

interface Refus {
  type: 'refus';
  cause: CauseDeRefus;
  /** An earlier take that may have gone through, where the klash can't be asked any more. */
  enDoute: Take | undefined;
}

type Phase = { type: 'saisie' } | PriseFaite | Refus;

const bornesDe = (klash: Klash, soldeCentimes: number | null) =>
  bornesDeReleve({
    minCentimes: klash.minMatchAmount,
    resteCentimes: klash.remaining,
    soldeCentimes,
    plage: plageDeReleve(klash),
  });

function priseFaite(klash: Klash, { amount: montant, reponse }: PriseConfirmee): PriseFaite {
  const { betId, remaining, status } = lireReponseDeReleve(reponse);
  const apres = remaining === null ? null : { ...klash, remaining, status: status ?? klash.status };
  return { type: 'releve', montant, betId, apres };
}

function causeDeFin({ status }: Klash): CauseDeRefus | null {
  if (status === 'OPEN') return null;
  return status === 'COMPLETED' ? 'taken' : 'closed';
}

/** On a sheet that is shown, the hand feels it together with what the eye sees. */
function faireSentir(moment: MomentDeVibration, isShown: boolean) {
  if (isShown) requestAnimationFrame(() => vibrer(moment));
  else vibrer(moment);
}

/** The take of one klash, while its sheet is open and as it slides away. */
export function useReleve(
  donne: Klash,
  ouverte: boolean,
  { balanceCentimes, onSuccess, onDefinitivelyTaken }: OptionsDeReleve,
) {
  const sujet = ouverte ? donne.id : null;
  const { asked, isSending, outcome, submit } = useAcceptKlash({
    subject: sujet,
    onOutcome: (fin, { asked: { klash }, isShown }) => {
      const cause = causeRefusDefinitif(failureOf(fin));
      if (fin.type === 'refused') faireSentir('refus', isShown);
      if (cause) onDefinitivelyTaken?.(klash, cause);
      if (fin.type !== 'done') return;
      faireSentir('klashReleve', isShown);
      onSuccess?.(klash);
    },
  });
  const { data: lu, error } = useWallBet(donne.id, { follows: ouverte });

  // Once a take has left, a smaller rest or balance may be its own doing: it must not stand in the way of a retry.
  const partie = isSending || outcome?.type === 'done' || outcome?.type === 'unknown' ? asked : null;
  const klash = partie ? partie.klash : plusAvance(donne, lu);
  const solde = partie ? partie.balance : balanceCentimes;
  const bornes = bornesDe(klash, solde);

  // `apres` is the outcome that the member has answered by moving the ruler.
  const [choix, setChoix] = useState({ sujet, zuv: bornes.minZuv, apres: outcome });
  const [attendues, setAttendues] = useState(() => prisesSansReponse(donne.id));
  if (choix.sujet !== sujet) {
    const zuv = ouverte ? bornesDe(plusAvance(donne, lu), null).minZuv : choix.zuv;
    setChoix({ ...choix, sujet, zuv });
    if (ouverte) setAttendues(prisesSansReponse(donne.id));
  }

  const miseZuv = bornes.blocage ? bornes.minZuv : choix.zuv;
  const amount = miseZuv * 100;
  const { ok, motif } = validerAcceptation(klash, String(miseZuv), amount, solde);
  const envoyable = ok && !bornes.blocage;

  const disparu = saysGone(error);
  const cause = causeRefusDefinitif(failureOf(outcome)) ?? (disparu ? 'closed' : causeDeFin(klash));
  const doute = priseEnDoute(outcome, asked);

  function phaseActuelle(): Phase {
    if (outcome?.type === 'done') return priseFaite(klash, outcome.answer);
    if (!cause) return { type: 'saisie' };
    const prise = lu && priseRetrouvee(lu, attendues);
    if (prise) return priseFaite(klash, prise);
    const enDoute = doute ?? attendues.find(({ isInDoubt }) => isInDoubt)?.asked;
    return { type: 'refus', cause, enDoute: disparu ? enDoute : undefined };
  }

  return {
    klash,
    /** A press that is on its way moves nothing; after a lost answer, the balance tells whether it went through. */
    soldeMontre: isSending ? solde : balanceCentimes,
    bornes,
    miseZuv,
    envoyable,
    /** Why the amount that was chosen no longer fits. It stays as it is until the member chooses again. */
    depassement: bornes.blocage ? null : motif,
    phase: phaseActuelle(),
    enEnvoi: isSending,
    erreur: outcome && outcome.type !== 'done' && outcome !== choix.apres ? failureText(outcome) : null,
    /** The take that may have been done. Another amount would come on top of it. */
    enDoute: doute,
    choisir: (zuv: number) => setChoix({ sujet, zuv, apres: outcome }),
    envoyer: () => {
      if (!envoyable) return;
      setAttendues(prisesSansReponse(klash.id));
      submit({ klash, amount, balance: solde });
    },
  };
}

export type Releve = ReturnType<typeof useReleve>;
