import { useEffect, useRef } from 'react';
import { devLog } from '#/core/devLog';
import { useAuth } from '#/features/auth/useAuth';
import { useReferralContext } from './ReferralProvider';
import { applyReferralCode } from './referralApi';

/** Uses the code of an invitation as soon as a member is signed in. Each code is tried once. */
export function useParrainageEnAttente() {
  const { isAuthenticated } = useAuth();
  const { pendingReferralCode, setPendingReferralCode } = useReferralContext();
  const tried = useRef<string>(undefined);
  useEffect(() => {
    if (!isAuthenticated || !pendingReferralCode || pendingReferralCode === tried.current) return;
    tried.current = pendingReferralCode;
    applyReferralCode(pendingReferralCode)
      .catch((error: unknown) => devLog('[parrainage] code non appliqué', error))
      .then(() => setPendingReferralCode(null));
  }, [isAuthenticated, pendingReferralCode, setPendingReferralCode]);
}

export function ParrainageEnAttente() {
  useParrainageEnAttente();
  return null;
}
