import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { urlImageDeChat } from '#/features/chat/messages/chatImages';
import type { MessageItem } from '#/features/chat/thread/model/chatListItem';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { withoutDirectionOverrides } from '#/ui/links/linkSegments';
import { Text } from '#/ui/text/Text';
import { TexteV2 } from '#/ui/text/TexteV2';
import { BubbleTime, RoomForTime } from './BubbleTime';
import { BULLE_RAYON } from './bubbleStyles';
import type { BubbleLook } from './useBubbleLook';

function PhotoIntrouvable({ look }: { look: BubbleLook }) {
  const { t } = useTranslation();
  return (
    <View style={look.styles.sansPhoto}>
      <Icon color={look.encreHeure} name="image" size={28} />
      <TexteV2 couleur={look.encreHeure} typo="meta">
        {t('chat.bulle.photoIntrouvable')}
      </TexteV2>
    </View>
  );
}

export function BubblePhoto({ item, look }: { item: MessageItem; look: BubbleLook }) {
  const { styles } = look;
  const { imageUrl, content, replyTo } = item.message;
  const caption = withoutDirectionOverrides(content ?? '').trim();
  return (
    <>
      <OptimizedImage
        // Alone in its frame it takes the frame's corners, the tail among them.
        borderRadius={caption || replyTo ? BULLE_RAYON : 0}
        siIntrouvable={<PhotoIntrouvable look={look} />}
        // Sized by its style: given a size, it would ask for another rendition than the one that was fetched ahead.
        style={styles.photo}
        uri={urlImageDeChat(imageUrl)}
      />
      {caption ? (
        <Text color={look.encre} style={[styles.texteV2, styles.legende]} variant="body">
          {caption}
          <RoomForTime item={item} look={look} />
        </Text>
      ) : null}
      <BubbleTime item={item} look={look} place={caption ? 'floating' : 'onPhoto'} />
    </>
  );
}
