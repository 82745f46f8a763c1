import { useEffect } from 'react';
import { enregistrerRouteurInterne } from '#/core/links/openLink';
import { useReferralContext } from '#/features/auth/corridor/referral/ReferralProvider';
import { useAuth } from '#/features/auth/useAuth';
import { followHeldLink, followLink, listenToLinks } from './followLink';

/** Leads every link to its screen, or keeps it until the member can follow it. */
export function DeepLinkHandler() {
  const { isAuthenticated, etapeOnboarding } = useAuth();
  const { setPendingReferralCode: record } = useReferralContext();
  const isMember = isAuthenticated && !etapeOnboarding;

  useEffect(() => enregistrerRouteurInterne((link) => followLink(link, record)), [record]);
  useEffect(() => listenToLinks(record), [record]);
  useEffect(() => {
    if (isMember) followHeldLink(record);
  }, [isMember, record]);
  return null;
}
