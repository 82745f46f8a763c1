import { useTranslation } from 'react-i18next';
import { libellePresence } from '#/core/format/timeLabels';
import type { ConversationParticipant } from '#/core/messages/conversationRow';
import { useDoor } from '#/core/navigation/doors';
import { useNetworkStatus } from '#/core/network/useNetworkStatus';
import { useSession } from '#/core/session/SessionContext';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { BandeauHorsLigne } from '#/features/chat/banners/BandeauHorsLigne';
import { bilanEntreVous } from '#/features/chat/banners/bilanEntreVous';
import { EnTeteConversation } from '#/features/chat/header/EnTeteConversation';
import { useActiveChallenges } from '#/features/social/challenges/challengeQueries';
import { BandeauBilanDefis } from '#/features/social/friends/BandeauBilanDefis';

interface Props {
  friend: ConversationParticipant;
  conversationId: string | undefined;
  /** Not while the member is blocked or their request is unanswered. */
  canCall: boolean;
  onBack: () => void;
  onChallenge: (() => void) | undefined;
}

/** Who the chat is with, and the banners under that. */
export function DirectChatHeader({ friend, conversationId, canCall, onBack, onChallenge }: Props) {
  const { id: friendId, username, avatarUrl, isOnline, lastSeen } = friend;
  const { t, i18n } = useTranslation();
  const now = useMaintenantMinute(useAuPremierPlan());
  const { isOffline } = useNetworkStatus();
  const bilan = bilanEntreVous(useActiveChallenges().data, useSession().user?.id, friendId, now);
  const openSettings = useDoor('ConversationSettingsScreen');
  const call = useDoor('VoiceCallScreen', 'revisit');
  const about = { friendId, friendUsername: username, friendAvatarUrl: avatarUrl };
  const callee = { calleeId: friendId, calleeUsername: username, calleeAvatarUrl: avatarUrl };
  return (
    <>
      <EnTeteConversation
        avatarUrl={avatarUrl}
        enLigne={isOnline && !isOffline}
        identifiant={friendId}
        nom={username}
        onAppeler={canCall ? () => call(callee) : undefined}
        onDefier={onChallenge}
        onProfil={conversationId ? () => openSettings({ conversationId, ...about }) : undefined}
        onRetour={onBack}
        // What was known of the friend says nothing of now.
        presence={isOffline ? '' : libellePresence(isOnline, lastSeen, now, t, i18n.language)}
      />
      {isOffline ? <BandeauHorsLigne phrase={t('directChat.offline')} /> : null}
      {bilan ? <BandeauBilanDefis bilan={bilan} /> : null}
    </>
  );
}
