import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import { useReferralInfo } from '#/features/progression/referral/referralQueries';
import { messageDInvitation } from '#/features/social/discovery/useInviterParLien';
import { addressBook } from '#/platform/addressBook';
import { links } from '#/platform/links';
import { type ContactInvitable, lienSms } from './invitableContacts';

/** Hands the invitation to the messaging app, from which the member sends it. */
export function useSmsInvitations() {
  const { t } = useTranslation();
  const { data, isLoading, refetch } = useReferralInfo();
  const [invited, setInvited] = useState<readonly string[]>([]);
  const [opening, setOpening] = useState<string>();
  const message = messageDInvitation(t, data?.referralCode);

  async function invite({ cle, numero }: ContactInvitable) {
    if (!message) return;
    setOpening(cle);
    await links.open(lienSms(numero, message, addressBook.system)).then(
      () => setInvited((all) => [...all, cle]),
      () => toast.outcome({ type: 'error', message: t('inviterContacts.smsFailed') }),
    );
    setOpening(undefined);
  }

  return { pret: message !== undefined, lacksCode: !message && !isLoading, retry: refetch, invited, opening, invite };
}
