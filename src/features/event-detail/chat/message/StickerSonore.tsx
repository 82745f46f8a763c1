import { useTranslation } from 'react-i18next';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { SonicStickerPlayerProps } from '#/features/sonic-stickers/SonicStickerPlayer';
import { isStickerGone, useSonicSticker } from '#/features/sonic-stickers/stickerQueries';
import { Icon } from '#/ui/icon/Icon';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { TexteV2 } from '#/ui/text/TexteV2';

interface StickerSonoreProps
  extends Pick<
    SonicStickerPlayerProps,
    'onLongPress' | 'recycleKey' | 'accessibilityActions' | 'onAccessibilityAction'
  > {
  id: string | undefined;
  /** What a screen reader says of the message. */
  lecture: string;
}

/** As large as the sticker, so that nothing moves when it comes. */
function Waiting() {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  return <ActivityIndicator accessibilityLabel={t('common.loading')} color={texteTertiaire} style={styles.waiting} />;
}

const Player = withSuspense(
  lazyWithPreload(() => import('#/features/sonic-stickers/SonicStickerPlayer'), 'SonicStickerPlayer'),
  <Waiting />,
);

export function StickerSonore({ id, lecture, ...tile }: StickerSonoreProps) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const { data: sticker, error } = useSonicSticker(id);
  if (!id || (!sticker && isStickerGone(error))) {
    return (
      <View style={styles.gone}>
        <Icon color={texteTertiaire} name="alert-circle-outline" size={16} />
        <TexteV2 couleur={texteTertiaire} typo="meta">
          {t('sonic.picker.unavailable')}
        </TexteV2>
      </View>
    );
  }
  return (
    <View style={styles.sticker}>
      {sticker ? (
        <Player
          {...tile}
          accessibilityLabel={`${lecture}. ${t('sonic.ecouterA11y', { nom: sticker.name })}`}
          audioDuration={Number(sticker.audioDuration)}
          audioUrl={sticker.audioUrl}
          testID="chat-sticker-sonore"
          visualUrl={sticker.visualUrl}
        />
      ) : (
        <Waiting />
      )}
      <TexteV2 aria-hidden couleur={texteTertiaire} numberOfLines={1} style={styles.name} typo="meta">
        {sticker?.name ?? ' '}
      </TexteV2>
    </View>
  );
}

const SIDE = 152;

const styles = StyleSheet.create({
  sticker: { width: SIDE, alignItems: 'center' },
  waiting: { width: SIDE, height: SIDE },
  name: { paddingVertical: ESPACES_V2.xs },
  gone: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s, paddingVertical: ESPACES_V2.m },
});
