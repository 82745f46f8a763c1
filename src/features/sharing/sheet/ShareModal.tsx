import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View, type ViewInstance } from 'react-native';
import { useSingleFlight } from '#/core/useSingleFlight';
import { APLAT_DE_DOMAINE } from '#/design/color/plates';
import { radiusV2 } from '#/design/palette/radiusV2';
import { ModeRefonte } from '#/design/theme/ModeRefonte';
import { ThemeFondBlanc } from '#/design/theme/subThemes';
import { useV2Palette } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { ShareableAchievementCard } from '#/features/sharing/cards/ShareableAchievementCard';
import { ShareableBetCard } from '#/features/sharing/cards/ShareableBetCard';
import { ShareableLeaderboardCard } from '#/features/sharing/cards/ShareableLeaderboardCard';
import { COTE_CARRE } from '#/features/sharing/frame/shareFrame';
import type { ShareCardData } from '#/features/sharing/shareCardData';
import { useUserEquipment } from '#/features/shop/shopQueries';
import { ChampV2 } from '#/ui/controls/ChampV2';
import { EmojiChoice } from './EmojiChoice';
import { BULLE_MARGE, RangeeDePartage } from './RangeeDePartage';
import { SharePage, useBetPreviewWidth } from './SharePage';
import { shareCardAsImage, shareCardAsText } from './shareCard';
import { useCaption } from './useCaption';

type ShareModalProps = ShareCardData & {
  visible: boolean;
  onClose: () => void;
  /** Is given the caption with its emoji. The sheet doesn't close by itself. */
  onShareToStatus?: ((caption: string) => void) | undefined;
  shareToStatusPending?: boolean;
};

const DIALOG_TITLE = 'Partager depuis Zebrolan';

/** Shows a bet, an achievement or a rank as the picture that will be sent, and the ways to send it. */
export const ShareModal = (props: ShareModalProps) => (
  <ThemeFondBlanc>
    <ModeRefonte mode={null}>
      <Sheet {...props} />
    </ModeRefonte>
  </ThemeFondBlanc>
);

function Sheet({ visible, onClose, onShareToStatus, shareToStatusPending, ...card }: ShareModalProps) {
  const { t } = useTranslation();
  const { canvas, surface } = useV2Palette();
  const view = useRef<ViewInstance>(null);
  const { data: equipped } = useUserEquipment();
  const caption = useCaption();
  const { running, run } = useSingleFlight<'image' | 'text'>();
  const betWidth = useBetPreviewWidth();
  const otherWidth = Math.min(useWindowDimensions().width - 2 * spacing.lg, COTE_CARRE);
  const isBet = card.type === 'bet';
  const width = isBet ? betWidth : otherWidth;
  const row = { aplat: APLAT_DE_DOMAINE.social, chargement: running !== null };
  const handleShareImage = () => run(() => shareCardAsImage(view, DIALOG_TITLE, card, equipped), 'image');
  const handleShareText = () => run(() => shareCardAsText(card, equipped), 'text');

  return (
    <SharePage background={canvas} caption={caption} onClose={onClose} visible={visible}>
      {card.type === 'bet' && (
        <ShareableBetCard
          avatarUrl={card.avatarUrl}
          data={card.data}
          emoji={caption.emoji}
          equipped={equipped}
          largeur={width}
          legende={caption.text}
          ref={view}
          username={card.username}
        />
      )}
      {card.type === 'achievement' && (
        <ShareableAchievementCard data={card.data} equipped={equipped} ref={view} username={card.username} />
      )}
      {card.type === 'leaderboard' && <ShareableLeaderboardCard data={card.data} equipped={equipped} ref={view} />}
      {isBet && <ChampV2 {...caption.field} dansFeuille style={{ width }} />}
      <View style={[styles.bubble, { width, backgroundColor: surface }]}>
        {isBet && <EmojiChoice caption={caption} chips />}
        {onShareToStatus && (
          <RangeeDePartage
            {...row}
            chargement={shareToStatusPending}
            icone="share-social-outline"
            libelle={t('feed.shareToStatus')}
            onPress={() => onShareToStatus(caption.composed)}
            testID="partage-statut"
          />
        )}
        <RangeeDePartage
          {...row}
          icone="image"
          libelle={t('share.shareImage')}
          onPress={handleShareImage}
          testID="partage-image"
        />
        {!isBet && (
          <RangeeDePartage
            {...row}
            icone="chatbubble"
            libelle={t('share.shareText')}
            onPress={handleShareText}
            testID="partage-texte"
          />
        )}
      </View>
    </SharePage>
  );
}

const styles = StyleSheet.create({
  bubble: { gap: BULLE_MARGE, padding: BULLE_MARGE, borderRadius: radiusV2.group, borderCurve: 'continuous' },
});
