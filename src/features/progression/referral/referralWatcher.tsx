import { useEffect, useRef } from 'react';
import { devLog } from '#/core/devLog';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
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
    const session = generationDeSession();
    apply(pendingReferralCode)
      .catch((error: unknown) => devLog('[parrainage] code non appliqué', error))
      // Where the session has ended meanwhile, a sign-up may still use it.
      .then(() => sessionToujours(session) && setPendingReferralCode(null));
  }, [isAuthenticated, pendingReferralCode, setPendingReferralCode, apply]);
}

export function ParrainageEnAttente() {
  useParrainageEnAttente();
  return null;
}
