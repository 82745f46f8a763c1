import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { invalidateExactly } from '#/core/cache/invalidate';
import { patchCaches } from '#/core/cache/optimistic';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { socketService } from '#/core/socket/socketService';
import { toast } from '#/core/toast';
import { avertirEchec } from '#/core/write/avertirEchec';
import { codeErreurApi } from '#/features/betting/rules/apiRefusal';
import { i18n } from '#/i18n/i18n';
import { bloquerDm } from './bloquerDm';
import type { Conversation } from './conversation';
import {
  hideConversation,
  markConversationRead,
  setConversationPinned,
  toggleConversationMute,
} from './conversationsApi';
import { relireLesListes, useDemasquerDiscussion } from './declineRequest';

export const PLAFOND_EPINGLEES = 3;

type Chat = Pick<Conversation, 'id'>;

const { all, hidden, unreadCount } = queryKeys.conversations;

/** An outcome that comes after the member has signed out is dropped. */
export function settle<Answer>(
  session: number,
  request: () => Promise<Answer>,
  onDone: (answer: Answer) => void,
  onFailure: (failure: unknown) => void,
) {
  if (!sessionToujours(session)) return;
  request().then(
    (answer) => sessionToujours(session) && onDone(answer),
    (failure) => sessionToujours(session) && onFailure(failure),
  );
}

/** In both lists; a chat for which `change` answers nothing leaves them. Answers how to take it back. */
const editLists = (client: QueryClient, id: string, change: (one: Conversation) => Conversation | undefined) =>
  patchCaches(
    client,
    [all, hidden],
    () => {
      for (const key of [all, hidden]) {
        patchQuery<Conversation[]>(client, key, (rows) =>
          rows.flatMap((one) => (one.id === id ? (change(one) ?? []) : one)),
        );
      }
    },
    // Every chat's messages lie under the key of the list.
    { exact: true },
  );

export const tellMuted = (muted: boolean) =>
  toast.info(i18n.t(muted ? 'conversationSettings.muteOn' : 'conversationSettings.muteOff'));

async function marquerDmLu(client: QueryClient, { id }: Chat) {
  const session = generationDeSession();
  const undo = await editLists(client, id, (one) => ({ ...one, unreadCount: 0 }));
  const tellServer = () => {
    socketService.socket?.emit('dm:read', { conversationId: id });
    return markConversationRead(id);
  };
  settle(
    session,
    tellServer,
    () => invalidateExactly(client, all, unreadCount),
    (failure) => {
      undo();
      avertirEchec(failure);
    },
  );
}

function basculerSilenceDm(client: QueryClient, { id }: Chat) {
  const show = async ({ muted }: { muted: boolean }) => {
    tellMuted(muted);
    await editLists(client, id, (one) => ({ ...one, isMuted: muted }));
    invalidateExactly(client, all, hidden);
  };
  settle(
    generationDeSession(),
    () => toggleConversationMute(id),
    show,
    () => toast.error(i18n.t('conversationSettings.muteError')),
  );
}

async function epinglerDm(client: QueryClient, { id }: Chat, isPinned: boolean) {
  const refuse = (isFull: boolean) =>
    toast.error(i18n.t(isFull ? 'social.menuDiscussion.limiteEpingles' : 'social.menuDiscussion.echecEpingler'));
  const others = client.getQueryData<Conversation[]>(all)?.filter((one) => one.isPinned && one.id !== id) ?? [];
  if (isPinned && others.length >= PLAFOND_EPINGLEES) return refuse(true);
  const session = generationDeSession();
  const undo = await editLists(client, id, (one) => ({ ...one, isPinned }));
  settle(
    session,
    () => setConversationPinned(id, isPinned),
    () => invalidateExactly(client, all),
    (failure) => {
      undo();
      invalidateExactly(client, all);
      refuse(codeErreurApi(failure) === 'conversation_pin_limit');
    },
  );
}

async function masquerDm(client: QueryClient, { id }: Chat) {
  const session = generationDeSession();
  const undo = await editLists(client, id, (one) => (one.isHidden ? one : undefined));
  const confirm = () => {
    toast.info(i18n.t('conversationSettings.deleteSuccess'));
    relireLesListes(client);
  };
  settle(
    session,
    () => hideConversation(id),
    confirm,
    () => {
      undo();
      toast.error(i18n.t('conversationSettings.deleteError'));
      relireLesListes(client);
    },
  );
}

/** What the member does to a whole direct chat. Each action tells its own outcome. */
export function useGestesDeDiscussion() {
  const client = useQueryClient();
  const { mutate: showAgain } = useDemasquerDiscussion();
  return {
    marquerDmLu: (chat: Chat) => void marquerDmLu(client, chat),
    basculerSilenceDm: (chat: Chat) => basculerSilenceDm(client, chat),
    epinglerDm: (chat: Chat, pin: boolean) => void epinglerDm(client, chat, pin),
    masquerDm: (chat: Chat) => void masquerDm(client, chat),
    afficherDm: ({ id }: Chat) => showAgain(id),
    bloquerDm: (chat: Chat, username: string, onBlocked?: () => void) => bloquerDm(client, chat, username, onBlocked),
  };
}
