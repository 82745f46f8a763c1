import { devLog } from '#/core/devLog';
import { toast } from '#/core/toast';
import { PARTAGE_MISE_SEULE } from '#/features/betting/model/progression';
import { shareBetWin } from '#/features/betting/sharing/shareBetWin';
import { shareAchievement } from '#/features/sharing/shareAchievement';
import type { ShareCardData } from '#/features/sharing/shareCardData';
import { shareViewAsImage, type ViewHandle } from '#/features/sharing/shareImage';
import { shareLeaderboardRank } from '#/features/sharing/shareLeaderboardRank';
import type { Equipment } from '#/features/shop/shopRecords';
import { i18n } from '#/i18n/i18n';

export function shareCardAsText(card: ShareCardData, equipment: Equipment | undefined) {
  switch (card.type) {
    case 'bet':
      // The text must not tell the gain that the picture keeps to itself.
      return shareBetWin({ ...card.data, winnings: PARTAGE_MISE_SEULE ? undefined : card.data.winnings }, equipment);
    case 'achievement':
      return shareAchievement(card.data, equipment);
    case 'leaderboard':
      return shareLeaderboardRank(card.data, equipment);
  }
}

/** A bet of which no picture can be made goes out as a text. */
export async function shareCardAsImage(
  view: ViewHandle,
  title: string,
  card: ShareCardData,
  equipment: Equipment | undefined,
) {
  if (await shareViewAsImage(view, title)) return;
  devLog('[Share] capture image indisponible — repli texte', card.type);
  if (card.type === 'bet' && (await shareCardAsText(card, equipment))) toast.info(i18n.t('share.imageFallbackText'));
  else toast.outcome({ type: 'error', message: i18n.t('share.failed') });
}
