import { useEffect } from 'react';
import { enregistrerRouteurInterne } from '#/core/links/openLink';
import { useReferralContext } from '#/features/progression/referral/ReferralProvider';
import { useIsMember } from './access';
import { followHeldLink, followLink, listenToLinks } from './followLink';

/** Leads every link to its screen, or keeps it until the member can follow it. */
function useDeepLinking() {
  const { setPendingReferralCode: record } = useReferralContext();
  const isMember = useIsMember();

  useEffect(() => enregistrerRouteurInterne((link) => followLink(link, record)), [record]);
  useEffect(() => listenToLinks(record), [record]);
  useEffect(() => {
    if (isMember) followHeldLink(record);
  }, [isMember, record]);
}

export function DeepLinkHandler() {
  useDeepLinking();
  return null;
}
