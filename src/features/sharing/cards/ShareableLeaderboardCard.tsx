import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatWholeZuv, pourcent } from '#/core/format/amounts';
import { obsidienneDark } from '#/design/palette/obsidian';
import { fontFamily } from '#/design/tokens/fonts';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import type { LeaderboardCardData } from '#/features/sharing/shareCardData';
import type { Equipment } from '#/features/shop/shopRecords';
import { AvatarFallback } from '#/ui/images/AvatarFallback';
import { Text } from '#/ui/text/Text';
import { BadgeOverlay } from './BadgeOverlay';
import type { Capturable } from './CapturedCard';
import { white } from './cardLetters';
import { ShareableCard } from './ShareableCard';

interface ShareableLeaderboardCardProps extends Capturable {
  data: LeaderboardCardData;
  equipped?: Equipment | undefined;
}

export function ShareableLeaderboardCard({ data, equipped, ref }: ShareableLeaderboardCardProps) {
  const { t } = useTranslation();
  const { rank, totalPlayers, period, rows } = data;
  return (
    <ShareableCard ref={ref}>
      <View style={styles.rankLine}>
        <Text style={styles.rank}>{rank}</Text>
        <Text style={styles.bold} variant="caption">
          {rank === 1 ? 'er' : 'e'}
        </Text>
        {totalPlayers === undefined ? null : (
          <Text color={white(0.7)} style={styles.total} variant="bodySmall">
            {t('share.leaderboard.outOfPlayers', { count: totalPlayers, total: formatWholeZuv(totalPlayers) })}
          </Text>
        )}
      </View>
      <Text variant="caption">
        {t(`share.leaderboard.${period === 'weekly' || period === 'monthly' ? period : 'allTime'}`)}
      </Text>
      {rows?.length ? <Table rows={rows} /> : <Member data={data} equipped={equipped} />}
      <Text align="center" color={white(0.7)} style={styles.call} variant="bodySmall">
        {'Tu peux faire mieux ? Rejoins Zebrolan !'}
      </Text>
    </ShareableCard>
  );
}

const Table = ({ rows }: Required<Pick<LeaderboardCardData, 'rows'>>) => (
  <View style={styles.table}>
    {rows.map(({ rank, username, score, isMe }) => (
      <View key={`${rank}-${username}`} style={[styles.row, isMe && styles.ownRow]}>
        <Text color={white(0.7)} style={styles.place} variant="caption">
          {rank}
        </Text>
        <AvatarFallback name={username} size={26} />
        <Text color={white(1)} numberOfLines={1} style={[styles.name, isMe && styles.bold]} variant="bodySmall">
          {username}
        </Text>
        <Text color={white(0.85)} style={isMe && styles.bold} variant="bodySmall">
          {score}
        </Text>
      </View>
    ))}
  </View>
);

const Member = ({ data, equipped }: ShareableLeaderboardCardProps) => (
  <>
    <Text align="center" variant="h2">
      {data.username}
    </Text>
    {equipped ? <BadgeOverlay equipped={equipped} size="medium" /> : null}
    <View style={styles.figures}>
      <Figure caption="Victoires" value={String(data.totalWins)} />
      <View style={styles.rule} />
      <Figure caption="Réussite" value={pourcent(data.winRate)} />
    </View>
  </>
);

const Figure = ({ value, caption }: { value: string; caption: string }) => (
  <View style={styles.figure}>
    <Text style={styles.value}>{value}</Text>
    <Text color={white(0.7)} variant="caption">
      {caption}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  bold: { fontFamily: fontFamily.bold },
  rankLine: { flexDirection: 'row', alignItems: 'baseline' },
  rank: { fontFamily: fontFamily.bold, fontSize: 46, lineHeight: 57.5 },
  total: { marginLeft: spacing.sm },
  call: { marginTop: spacing.base },
  table: { alignSelf: 'stretch', gap: spacing.xs, marginTop: spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderRadius: borderRadius.md,
    backgroundColor: white(0.06),
  },
  ownRow: { backgroundColor: obsidienneDark.accent.tint },
  place: { width: 18 },
  name: { flex: 1 },
  figures: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', marginTop: spacing.sm },
  figure: { flex: 1, alignItems: 'center' },
  value: { fontFamily: fontFamily.bold, fontSize: 27, lineHeight: 33.5 },
  rule: { width: 1, height: 50, backgroundColor: white(0.3) },
});
