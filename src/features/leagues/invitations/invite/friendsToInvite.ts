import type { TFunction } from 'i18next';
import type { ToastMessage } from '#/core/toast';
import type { InvitationResults } from '#/features/leagues/invitationsApi';
import { raisonDuRefusInvitation } from '#/features/leagues/refusalTexts';
import type { Friend } from '#/features/social/friends/friend';

/** In the order of the list. */
const STATES = ['invitable', 'invite', 'membre'] as const;

export interface FriendToInvite {
  ami: Friend;
  etat: (typeof STATES)[number];
}

interface Known {
  memberIds: readonly string[];
  invitedIds: readonly string[];
}

export function friendsToInvite(friends: readonly Friend[], { memberIds, invitedIds }: Known): FriendToInvite[] {
  const stateOf = ({ id }: Friend) => {
    if (memberIds.includes(id)) return 'membre';
    return invitedIds.includes(id) ? 'invite' : 'invitable';
  };
  return STATES.flatMap((etat) => friends.filter((ami) => stateOf(ami) === etat).map((ami) => ({ ami, etat })));
}

/** What to tell once every invitation has its answer, and whom another try could still reach. */
export function invitationReport({ envoyes, refuses }: InvitationResults, friends: readonly Friend[], t: TFunction) {
  const nameOf = (friendId: string | undefined) => friends.find(({ id }) => id === friendId)?.username ?? '';
  const refusals = refuses.map(({ userId, erreur }) => ({ userId, reason: raisonDuRefusInvitation(erreur) }) as const);
  const sentences = refusals.map(({ userId, reason }) =>
    t(`refonteV2.gestionLigue.refusInvitation.${reason}`, { nom: nameOf(userId) }),
  );
  const raisons = [...new Set(sentences)].join(' ');
  const parties = t('refonteV2.gestionLigue.invitationsEnvoyees', { count: envoyes.length });

  const told = (): ToastMessage => {
    if (refuses.length === 0) {
      const toOne = t('refonteV2.gestionLigue.invitationEnvoyeeA', { nom: nameOf(envoyes[0]) });
      return { type: 'success', message: envoyes.length === 1 ? toOne : parties };
    }
    if (envoyes.length === 0)
      return { type: 'error', message: t('refonteV2.gestionLigue.aucuneInvitation', { raisons }) };
    const refus = t('refonteV2.gestionLigue.invitationsRefusees', { count: refuses.length });
    const message = t('refonteV2.gestionLigue.bilanInvitations', { parties, refus, raisons });
    return { type: 'info', message, duration: 6000 };
  };

  return { told: told(), toRetry: refusals.filter(({ reason }) => reason === 'autre').map(({ userId }) => userId) };
}
