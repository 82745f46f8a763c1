import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard } from 'react-native';
import { legendeVisionneuse } from '#/core/format/timeLabels';
import { usePreload } from '#/core/navigation/doors';
import { serverNow } from '#/core/serverClock';
import { cloudinaryPresets } from '#/design/images/cdn';
import { type Message, senderNameOf } from '#/features/chat/messages/message';
import { LazyVisionneuse } from '#/ui/viewer/LazyVisionneuse';

/** Shows the picture of a message on the whole screen. */
export function usePhotoViewer(memberId: string | undefined) {
  const { t, i18n } = useTranslation();
  const [photo, setPhoto] = useState<{ uri: string; legende: string }>();
  usePreload(LazyVisionneuse.preload);

  const open = (message: Message) => {
    if (!message.imageUrl) return;
    Keyboard.dismiss();
    const author = message.senderId === memberId ? t('chat.quotedSelf') : senderNameOf(message);
    setPhoto({
      uri: cloudinaryPresets.pleinEcran(message.imageUrl),
      legende: legendeVisionneuse(author, message.createdAt, serverNow(), t, i18n.language),
    });
  };
  const viewer = photo ? (
    <LazyVisionneuse
      images={[photo]}
      onClose={() => setPhoto(undefined)}
      testID="visionneuse"
      v2={{ legende: photo.legende, aide: t('refonteV2.conversation.visionneuse.aide') }}
      visible
    />
  ) : null;
  return { open, viewer };
}
