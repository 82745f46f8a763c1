import { type QueryClient, useMutation } from '@tanstack/react-query';
import { invalidate, invalidateExactly } from '#/core/cache/invalidate';
import { patchCaches } from '#/core/cache/optimistic';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { avertirEchec } from '#/core/write/avertirEchec';
import { codeErreurApi } from '#/features/betting/rules/apiRefusal';
import { i18n } from '#/i18n/i18n';
import type { Conversation } from './conversation';
import { hideConversation, unhideConversation } from './conversationsApi';
import { REQUESTS_KEY, retirerDemandeSansCourse } from './requestQueries';

// To decline a request is to hide its chat, and showing it again takes that back.

export const DUREE_ANNULER_MS = 5000;
const UNKNOWN_CHAT = ['conversation_not_found', 'conversation_not_participant'];
const { all, hidden, requestCount, unreadCount } = queryKeys.conversations;

export const relireLesListes = (client: QueryClient) =>
  invalidateExactly(client, all, hidden, REQUESTS_KEY, unreadCount);

export function avertirRefusDemasquage(failure: unknown) {
  if (UNKNOWN_CHAT.includes(codeErreurApi(failure) ?? '')) toast.error(i18n.t('discussionsMasquees.refus.introuvable'));
  else avertirEchec(failure);
}

export const useDemasquerDiscussion = () =>
  useMutation({
    mutationFn: unhideConversation,
    onMutate: async (conversationId, { client }) => ({
      session: generationDeSession(),
      putBack: await patchCaches(client, [hidden], () =>
        patchQuery<Conversation[]>(client, hidden, (rows) => rows.filter(({ id }) => id !== conversationId)),
      ),
    }),
    onSettled: (_answer, failure, _id, before, { client }) => {
      if (!before || !sessionToujours(before.session)) return;
      if (failure) {
        before.putBack();
        avertirRefusDemasquage(failure);
      }
      relireLesListes(client);
      invalidate(client, requestCount);
    },
  });

export function useRefuserDemande() {
  const { mutate: showAgain } = useDemasquerDiscussion();
  return useMutation({
    mutationFn: ({ conversationId }: { conversationId: string; pseudo: string }) => hideConversation(conversationId),
    onMutate: async ({ conversationId }, { client }) => ({
      session: generationDeSession(),
      putBack: await retirerDemandeSansCourse(client, conversationId),
    }),
    onSettled: (_answer, failure, { conversationId, pseudo }, before, { client }) => {
      if (!before || !sessionToujours(before.session)) return;
      if (failure) {
        before.putBack();
        toast.error(i18n.t('requests.declineError'));
      } else {
        const undo = { label: i18n.t('common.undo'), onPress: () => showAgain(conversationId) };
        toast.info(i18n.t('requests.declined', { pseudo }), undo, DUREE_ANNULER_MS);
      }
      relireLesListes(client);
      invalidate(client, requestCount);
    },
  });
}
