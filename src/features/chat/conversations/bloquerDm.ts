import type { QueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { showAlert } from '#/ui/dialogs/showAlert';
import { blockConversationUser } from './conversationsApi';
import { relireLesListes } from './declineRequest';

/** Blocks the other member of a chat, after asking. */
export function bloquerDm(client: QueryClient, { id }: { id: string }, username: string, onBlocked?: () => void) {
  async function block() {
    const session = generationDeSession();
    const isDone = await blockConversationUser(id).then(
      () => true,
      () => false,
    );
    if (!sessionToujours(session)) return;
    if (!isDone) return toast.error(i18n.t('conversationSettings.blockError'));
    toast.info(i18n.t('conversationSettings.blockSuccess', { username }));
    relireLesListes(client);
    const { blockedUsers, friends, challenges, activityFeed } = queryKeys.social;
    invalidate(client, queryKeys.conversations.requestCount, blockedUsers, friends, challenges, activityFeed);
    onBlocked?.();
  }
  showAlert(i18n.t('conversationSettings.blockTitle', { username }), i18n.t('conversationSettings.blockMessage'), [
    { text: i18n.t('common.cancel'), style: 'cancel' },
    { text: i18n.t('conversationSettings.blockConfirm'), style: 'destructive', onPress: () => void block() },
  ]);
}
