import { useTranslation } from 'react-i18next';
import { PiedInviter } from '#/features/social/discovery/rails/PiedInviter';
import { useInviterParLien } from '#/features/social/discovery/useInviterParLien';
import { addressBook } from '#/platform/addressBook';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { LectureDuRepertoire } from './RangeeContact';
import type { EtatPermission } from './useAddressBook';

const PAGES = {
  absent: { titre: 'inviterContacts.absent.title', phrase: 'inviterContacts.absent.text', action: null },
  'a-demander': {
    titre: 'inviterContacts.ask.title',
    phrase: 'inviterContacts.ask.text',
    action: 'inviterContacts.ask.action',
  },
  refuse: {
    titre: 'inviterContacts.refused.title',
    phrase: 'inviterContacts.refused.text',
    action: 'inviterContacts.ask.action',
  },
  bloque: {
    titre: 'inviterContacts.blocked.title',
    phrase: 'inviterContacts.blocked.text',
    action: 'inviterContacts.blocked.action',
  },
  // Allowed, and its reading has failed.
  accorde: { titre: 'inviterContacts.unread.title', phrase: 'inviterContacts.unread.text', action: 'common.retry' },
} as const;

interface Props {
  etat: EtatPermission;
  hasFailed: boolean;
  ask: () => void;
  read: () => void;
}

/** Why there are no contacts to show, the way on, and the invitation that needs none. */
export function WithoutAddressBook({ etat, hasFailed, ask, read }: Props) {
  const { t } = useTranslation();
  const { pret, inviter } = useInviterParLien();
  if (etat === 'lecture' || (etat === 'accorde' && !hasFailed)) return <LectureDuRepertoire />;
  const { titre, phrase, action } = PAGES[addressBook.isAvailable ? etat : 'absent'];
  return (
    <>
      <EtatV2
        action={action ? { libelle: t(action), onPress: hasFailed ? read : ask } : undefined}
        compact
        icone="contacts"
        phrase={t(phrase)}
        titre={t(titre)}
        type={hasFailed ? 'erreur' : 'vide'}
      />
      <PiedInviter onInviter={pret ? inviter : undefined} />
    </>
  );
}
