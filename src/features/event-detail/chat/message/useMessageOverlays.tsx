import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { REACTIONS_RAPIDES } from '#/core/messages/reactionSets';
import { toast } from '#/core/toast';
import { MenuDeBulle } from '#/features/chat/menu/MenuDeBulle';
import type { MesuresDeBulle } from '#/features/chat/menu/menuTypes';
import { mesurerBulle, type RowViews } from '#/features/chat/menu/mesurerBulle';
import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';
import type { ChatDEvenement } from '#/features/event-detail/chat/data/useEventChat';
import { ReportUserSheet } from '#/features/social/moderation/ReportUserSheet';
import { useDetailSonicSticker } from '#/features/sonic-stickers/useDetailSonicSticker';
import { clipboard } from '#/platform/clipboard';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { FeuilleEmoji } from '#/ui/pickers/emoji/FeuilleEmoji';
import { useFeuilleRetenue } from '#/ui/sheets/useFeuilleRetenue';
import { vibrer } from '#/ui/touch/vibrer';

const StickerSheet = withSuspense(
  lazyWithPreload(() => import('#/features/sonic-stickers/SonicStickerDetailSheet'), 'SonicStickerDetailSheet'),
  null,
);

interface Raised {
  message: EventChatMessage;
  views: RowViews;
  copie: ReactNode;
  mesures: MesuresDeBulle | null;
}

/** All that opens over the thread about one message: its menu, and what the menu leads to. */
export function useMessageOverlays(chat: ChatDEvenement, onReply: ((message: EventChatMessage) => void) | undefined) {
  const { t } = useTranslation();
  const [raised, setRaised] = useState<Raised | null>(null);
  const [hiddenId, setHiddenId] = useState<string | null>(null);
  const reacted = useFeuilleRetenue<EventChatMessage>();
  const reported = useFeuilleRetenue<EventChatMessage>();
  const sticker = useDetailSonicSticker();

  const openMenu = async (message: EventChatMessage, views: RowViews, copie: ReactNode) => {
    vibrer('appuiLong');
    const measured = await mesurerBulle(views);
    setRaised({ message, views, copie, mesures: measured && { rangee: measured.rangee, cible: measured.bulle } });
  };

  const menuOf = ({ message, views, copie, mesures }: Raised) => {
    const { id, type, content, user, sonicStickerId } = message;
    return (
      <MenuDeBulle
        copie={copie}
        etat={{ ...PLAIN, isTextMessage: type === 'TEXT', isOwnMessage: user.id === chat.currentUserId }}
        gestes={{
          onReply: onReply && (() => onReply(message)),
          onCopy: () =>
            void clipboard.write(content ?? '').then(
              () => toast.success(t('eventDetail.chatCopied')),
              () => toast.error(t('chat.copyFailed')),
            ),
          onVoirSticker: sonicStickerId ? () => sticker.ouvrir(sonicStickerId) : undefined,
          onDelete: () => chat.supprimerMessage(id),
          onReport: () => reported.ouvrir(message),
          onReact: (emoji) => chat.toggleReaction(id, emoji),
          onAutreReaction: () => reacted.ouvrir(message),
        }}
        mesures={mesures}
        onAffiche={() => setHiddenId(mesures && id)}
        onFerme={() => setRaised(null)}
        onRepose={() => setHiddenId(null)}
        reactions={REACTIONS_RAPIDES}
        remesurer={() => mesurerBulle(views)}
      />
    );
  };

  const overlays = (
    <>
      {raised && menuOf(raised)}
      <FeuilleEmoji
        onChoisir={(emoji) => {
          if (reacted.ouverte && reacted.cible) chat.toggleReaction(reacted.cible.id, emoji);
          reacted.fermer();
        }}
        onClose={reacted.fermer}
        visible={reacted.ouverte}
      />
      <ReportUserSheet
        apresDescente={reported.liberer}
        // The server takes no report of these messages themselves: it goes through their author.
        contenu={reported.cible && { type: 'message', id: reported.cible.id, extrait: reported.cible.content }}
        onClose={reported.fermer}
        userId={reported.cible?.user.id}
        username={reported.cible?.user.username}
        visible={reported.ouverte}
      />
      {sticker.sticker && <StickerSheet onClose={sticker.fermer} sticker={sticker.sticker} visible={sticker.visible} />}
    </>
  );
  return { openMenu, openSticker: sticker.ouvrir, hiddenId, overlays };
}

const PLAIN = { isFailed: false, isVoiceMessage: false, hasTranscription: false, canPin: false };
