import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { REACTIONS_RAPIDES } from '#/core/messages/reactionSets';
import { MenuDeBulle } from '#/features/chat/menu/MenuDeBulle';
import { asDeleted, type Message, senderNameOf } from '#/features/chat/messages/message';
import { useChallenge } from '#/features/social/challenges/challengeQueries';
import { ReportUserSheet } from '#/features/social/moderation/ReportUserSheet';
import { FeuilleEmoji } from '#/ui/pickers/emoji/FeuilleEmoji';
import { RowContent, type RowShared } from './ChatRow';
import { cibleDuMode } from './chatModes';
import type { ChatViewProps } from './chatViewProps';
import { menuOffer } from './menuOffer';
import { type ChatListItem, messagesOfItem } from './model/chatListItem';
import type { useRaisedMessage } from './useRaisedMessage';

interface Props {
  chat: ChatViewProps;
  rows: ChatListItem[];
  shared: RowShared;
  menu: ReturnType<typeof useRaisedMessage>;
  onReply: ((message: Message) => void) | undefined;
}

/** A sheet keeps its message while it slides away. */
function useSheetAbout() {
  const [sheet, setSheet] = useState<{ message: Message; visible: boolean }>();
  return {
    ...sheet,
    open: (message: Message) => setSheet({ message, visible: true }),
    close: () => setSheet((shown) => shown && { ...shown, visible: false }),
  };
}

/** The menu of a long-pressed message, and the two sheets that it leads to. */
export function MessageMenuHost({ chat, rows, shared, menu, onReply }: Props) {
  const { t } = useTranslation();
  const reacting = useSheetAbout();
  const reporting = useSheetAbout();
  const { currentUserId = '', onReactionToggle } = chat;
  const held = menu.raised?.message;
  // It may be deleted while its menu is open: what was said must not be copied any more.
  const message = held && (chat.messages.find(({ id }) => id === held.id) ?? asDeleted(held));
  const challenge = useChallenge(message?.challengeId ?? '').data ?? message?.challenge;
  const item = message && rows.find((row) => messagesOfItem(row).some(({ id }) => id === message.id));
  // Of two stickers side by side, the copy hides the one that stays in the list.
  const neighbour = item && messagesOfItem(item).find(({ id }) => id !== message.id);
  const reported = reporting.message;

  const react = (emoji: string) => {
    reacting.close();
    if (reacting.message) onReactionToggle?.(reacting.message.id, emoji);
  };

  const own = { onReply, onMoreReactions: reacting.open, onReport: reporting.open };
  const offer = message && menuOffer(message, challenge, chat, own);

  return (
    <>
      {offer ? (
        <MenuDeBulle
          {...menu.owner}
          choisie={REACTIONS_RAPIDES.find((emoji) => message.reactions?.[emoji]?.includes(currentUserId))}
          copie={item ? <RowContent item={item} shared={{ ...shared, raisedId: neighbour?.id }} /> : null}
          etat={offer.etat}
          gestes={offer.gestes}
          libelles={{
            star: message.isStarred ? t('chat.unstar') : undefined,
            pin: message.id === chat.pinnedMessageId ? t('chat.unpin') : undefined,
            delete: offer.withdraws ? t('bubble.event.challenge.cancel') : undefined,
          }}
          reactions={REACTIONS_RAPIDES}
        />
      ) : null}
      {reacting.message ? (
        <FeuilleEmoji onChoisir={react} onClose={reacting.close} visible={Boolean(reacting.visible)} />
      ) : null}
      {reported ? (
        <ReportUserSheet
          contenu={{ type: 'message', cible: cibleDuMode(chat.mode), id: reported.id, extrait: reported.content }}
          onClose={reporting.close}
          userId={reported.senderId}
          username={senderNameOf(reported)}
          visible={Boolean(reporting.visible)}
        />
      ) : null}
    </>
  );
}
