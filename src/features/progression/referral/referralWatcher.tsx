import { useEffect, useRef } from 'react';
import { devLog } from '#/core/devLog';
import { useAuth } from '#/features/auth/useAuth';
import { useReferralContext } from './ReferralProvider';
import { useApplyReferralCode } from './referralQueries';

/** Uses the code of an invitation as soon as a member is signed in. Each code is tried once. */
export function useParrainageEnAttente() {
  const { isAuthenticated } = useAuth();
  const { pendingReferralCode, setPendingReferralCode } = useReferralContext();
  const { mutateAsync: apply } = useApplyReferralCode();
  const tried = useRef<string>(undefined);
  useEffect(() => {
    if (!isAuthenticated || !pendingReferralCode || pendingReferralCode === tried.current) return;
    tried.current = pendingReferralCode;
    apply(pendingReferralCode)
      .catch((error: unknown) => devLog('[parrainage] code non appliqué', error))
      .then(() => setPendingReferralCode(null));
  }, [isAuthenticated, pendingReferralCode, setPendingReferralCode, apply]);
}

export function ParrainageEnAttente() {
  useParrainageEnAttente();
  return null;
}
