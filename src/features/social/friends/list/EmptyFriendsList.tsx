import { useTranslation } from 'react-i18next';
import { useDoor } from '#/core/navigation/doors';
import { toast } from '#/core/toast';
import { useReferralInfo } from '#/features/progression/referral/referralQueries';
import { shareReferralCode } from '#/features/progression/referral/shareReferralCode';
import type { useFriendRequests, useFriends } from '#/features/social/friends/friendQueries';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import type { FriendsTab } from './listItems';
import { SqueletteAmis } from './SqueletteAmis';
import { VideAmisV2 } from './VideAmisV2';

function Invitation({ principal }: { principal: boolean }) {
  const { t } = useTranslation();
  const search = useDoor('AddFriendScreen');
  const openContacts = useDoor('InviterContacts');
  const { data, isFetching } = useReferralInfo();
  const code = data?.referralCode || null;
  const share = () =>
    code && shareReferralCode(code, () => toast.outcome({ type: 'error', message: t('refonte.amis.echecPartage') }));
  return (
    <VideAmisV2
      chargement={isFetching && !code}
      code={code}
      onChercher={search}
      onContacts={openContacts}
      onInviter={code ? share : search}
      principal={principal}
    />
  );
}

function Failure({ titre, onRetry }: { titre: string; onRetry: () => unknown }) {
  const { t } = useTranslation();
  const action = { libelle: t('common.retry'), onPress: () => void onRetry() };
  return <EtatV2 action={action} compact phrase={t('refonte.amis.panneTexte')} titre={titre} type="horsLigne" />;
}

/** Offline a query rests instead of failing. */
const hasFailed = ({ isError, isPending, isPaused }: Props['friends' | 'requests']) =>
  isError || (isPending && isPaused);

interface Props {
  actif: FriendsTab;
  friends: ReturnType<typeof useFriends>;
  requests: ReturnType<typeof useFriendRequests>;
  presenceConnue: boolean;
  hasDisagreements: boolean;
}

/** What a tab shows while it has no row. */
export function EmptyFriendsList({ actif, friends, requests, presenceConnue, hasDisagreements }: Props) {
  const { t } = useTranslation();
  if (actif === 'demandes') {
    if (hasFailed(requests)) return <Failure onRetry={requests.refetch} titre={t('refonte.amis.panneDemandesTitre')} />;
    if (requests.isPending) return <SqueletteAmis lignes={2} />;
    return (
      <EtatV2
        compact
        icone="person-add-outline"
        phrase={t('refonte.amis.aucuneDemandeTexte')}
        titre={t('refonte.amis.aucuneDemandeTitre')}
        type="vide"
      />
    );
  }
  if (!friends.data?.length) {
    if (hasFailed(friends)) return <Failure onRetry={friends.refetch} titre={t('refonte.amis.panneTitre')} />;
    if (friends.isPending) return <SqueletteAmis lignes={5} />;
    return <Invitation principal={!hasDisagreements} />;
  }
  return (
    <EtatV2
      compact
      icone="people-outline"
      phrase={t('refonte.amis.aucunEnLigneTexte')}
      titre={t(presenceConnue ? 'refonte.amis.aucunEnLigneTitre' : 'refonte.amis.presenceInconnueTitre')}
      type="vide"
    />
  );
}
