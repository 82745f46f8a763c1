import { createContext, type ReactNode, use, useMemo, useState } from 'react';

interface Referral {
  /** As it came with the invitation. */
  pendingReferralCode: string | null;
  setPendingReferralCode: (code: string | null) => void;
}

const ReferralContext = createContext<Referral>({ pendingReferralCode: null, setPendingReferralCode: () => {} });

/** Holds the code of an invitation until a sign-up or a sign-in uses it. A restart forgets it. */
export function ReferralProvider({ children }: { children: ReactNode }) {
  const [pendingReferralCode, setPendingReferralCode] = useState<string | null>(null);
  const value = useMemo(() => ({ pendingReferralCode, setPendingReferralCode }), [pendingReferralCode]);
  return <ReferralContext value={value}>{children}</ReferralContext>;
}

export const useReferralContext = () => use(ReferralContext);
