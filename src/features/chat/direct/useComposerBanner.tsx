import { useQueryClient } from '@tanstack/react-query';
import { BandeauBloque } from '#/features/chat/banners/BandeauBloque';
import { BandeauDemande } from '#/features/chat/banners/BandeauDemande';
import { bloquerDm } from '#/features/chat/conversations/bloquerDm';
import { useConversations } from '#/features/chat/conversations/conversationQueries';
import { useRefuserDemande } from '#/features/chat/conversations/declineRequest';
import { useAcceptConversationRequest } from '#/features/chat/conversations/requestQueries';
import { useBlockedUsers } from '#/features/social/moderation/blocks';
import type { DirectChatParams } from './directChatParams';

/** What stands in the place of the composer: the other member is blocked, or their request awaits its answer. */
export function useComposerBanner(params: DirectChatParams, conversationId: string | undefined, leave: () => void) {
  const { friendId, friendUsername: nom, demande } = params;
  const client = useQueryClient();
  const accepting = useAcceptConversationRequest();
  const declining = useRefuserDemande();
  const isBlocked = useBlockedUsers().data?.some(({ user }) => user?.id === friendId);
  const isListed = useConversations({ select: (all) => all.some(({ id }) => id === conversationId) }).data;

  if (isBlocked) return <BandeauBloque nom={nom} />;
  if (!demande || !conversationId || accepting.isSuccess || isListed) return undefined;
  return (
    <BandeauDemande
      enCours={accepting.isPending || declining.isPending}
      nom={nom}
      onAccepter={() => accepting.mutate(conversationId)}
      onBloquer={() => bloquerDm(client, { id: conversationId }, nom, leave)}
      onRefuser={() => declining.mutate({ conversationId, pseudo: nom }, { onSuccess: leave })}
    />
  );
}
