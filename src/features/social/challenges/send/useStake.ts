import { useState } from 'react';
import { useBalanceConnu } from '#/features/auth/balance';
import { bornesDeMise, MISE_MIN_DEFI_ZUV, miseDansLesBornes, miseValide, type StakeRules } from './reglesDuDefi';

/** A stake that was sent, in whole ZUV for each friend. */
interface Sent {
  miseZuv: number;
  friends: number;
}

/** The stake that the member has chosen for each of `friends`, within what the balance covers. */
export function useStake(friends: number, rules?: StakeRules) {
  const balance = useBalanceConnu();
  const [wanted, setWanted] = useState(MISE_MIN_DEFI_ZUV);
  const [isHeld, setHeld] = useState(false);
  const [sent, setSent] = useState<Sent | null>(null);
  // After a lost answer a lower balance may be this very challenge's doing: the stake must not follow it.
  const covered = sent ? sent.miseZuv * 100 * sent.friends : 0;
  const bornes = bornesDeMise(balance === null ? null : Math.max(balance, covered), friends, rules);
  const miseZuv = miseDansLesBornes(isHeld && sent ? sent.miseZuv : wanted, bornes);
  const release = () => {
    setHeld(false);
    setSent(null);
  };
  return {
    bornes,
    miseZuv,
    isValid: miseValide(miseZuv, bornes),
    choose: (zuv: number) => {
      setWanted(zuv);
      setHeld(false);
    },
    hold: () => {
      setHeld(true);
      setSent({ miseZuv, friends });
    },
    release,
    /** For an event that has just been chosen. The same one again keeps a stake of which nobody knows what became. */
    startFor: (isSameEvent: boolean) => {
      if (isSameEvent && sent) return;
      setWanted(MISE_MIN_DEFI_ZUV);
      release();
    },
  };
}

export type Stake = ReturnType<typeof useStake>;
