import { useState } from 'react';
import { useBalanceConnu } from '#/features/auth/balance';
import { bornesDeMise, MISE_MIN_DEFI_ZUV, miseDansLesBornes, miseValide, type StakeRules } from './reglesDuDefi';

/** The stake that the member has chosen for each of `friends`, within what the balance covers. */
export function useStake(friends: number, rules?: StakeRules) {
  const balance = useBalanceConnu();
  const [wanted, choose] = useState(MISE_MIN_DEFI_ZUV);
  const [sent, setSent] = useState(0);
  const bornes = bornesDeMise(balance === null ? null : Math.max(balance, sent), friends, rules);
  const miseZuv = miseDansLesBornes(wanted, bornes);
  return {
    bornes,
    miseZuv,
    isValid: miseValide(miseZuv, bornes),
    choose,
    /** After a lost answer a lower balance may be this very challenge's doing: the stake must not follow it. */
    hold: () => {
      choose(miseZuv);
      setSent(miseZuv * 100 * friends);
    },
    release: () => setSent(0),
  };
}

export type Stake = ReturnType<typeof useStake>;
