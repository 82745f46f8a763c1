import { pourcent } from '#/core/format/amounts';
import { DeepLinks } from '#/core/links/shareLinks';
import { shareText } from '#/core/links/shareText';
import { equipmentSuffix } from '#/features/betting/sharing/equipmentSuffix';
import type { Equipment } from '#/features/shop/shopRecords';
import type { LeaderboardCardData } from './shareCardData';

type RankToShare = Pick<LeaderboardCardData, 'rank' | 'period' | 'totalWins' | 'winRate'>;

const MEDALS = ['🥇', '🥈', '🥉'];
const PERIODS = { weekly: 'cette semaine', monthly: 'ce mois', allTime: 'de tous les temps' };

/** In French whatever the language of the app. */
export const shareLeaderboardRank = ({ rank, period, totalWins, winRate }: RankToShare, equipment?: Equipment | null) =>
  shareText(
    `#${rank} sur Zebrolan`,
    [
      `${MEDALS[rank - 1] ?? '🏆'} Je suis #${rank} ${PERIODS[period]} sur Zebrolan !${equipmentSuffix(equipment)}`,
      '',
      '📊 Stats:',
      `- ${totalWins} victoires`,
      `- ${pourcent(winRate)} de réussite`,
      '',
      'Tu penses pouvoir faire mieux ? Rejoins-moi !',
    ].join('\n'),
    DeepLinks.leaderboard(),
  );
