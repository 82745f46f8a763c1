import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { memberCountOf } from '#/features/leagues/group';
import type { GroupInvitation } from '#/features/leagues/invitations';
import { estPrivee, initialesDeLigue } from '#/features/leagues/leagueRules';
import { cardStyles } from '#/features/leagues/page/kit/cardStyles';
import { joinParts } from '#/features/leagues/page/kit/wordings';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';

type League = GroupInvitation['group'];

const SIDE = 48;

function VignetteInvitation({ league: { avatarUrl, emoji, name } }: { league: League }) {
  const p = useRefonteV2();
  const glyph = emoji ? (
    <TexteV2 aria-hidden scalable={false} style={styles.emoji}>
      {emoji}
    </TexteV2>
  ) : (
    <TexteV2 couleur={p.texteSecondaire} scalable={false} typo="titreCarte">
      {initialesDeLigue(name)}
    </TexteV2>
  );
  return (
    <View style={[styles.tile, { backgroundColor: p.tuile }]}>
      {avatarUrl ? <OptimizedImage decodeWidth={SIDE} siIntrouvable={glyph} size={SIDE} uri={avatarUrl} /> : glyph}
    </View>
  );
}

interface Props {
  league: League;
  /** Stands under the name. */
  lead?: string;
  testID: string;
}

/** A league as somebody sees it who isn't in it yet. */
export function LeagueIdentity({ league, lead, testID }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { name, description } = league;
  const isPrivate = estPrivee(league.privacy);
  const count = memberCountOf(league);
  const facts = joinParts(
    ' · ',
    isPrivate !== null && t(isPrivate ? 'groups.private' : 'groups.public'),
    count !== undefined && t('groups.membersCount', { count }),
  );
  const line = (text: string | undefined, couleur: string) =>
    text ? (
      <TexteV2 couleur={couleur} typo="meta">
        {text}
      </TexteV2>
    ) : null;
  return (
    <View
      accessibilityLabel={joinParts(', ', name, lead, facts, description)}
      accessible
      style={cardStyles.row}
      testID={testID}
    >
      <VignetteInvitation league={league} />
      <View style={cardStyles.lines}>
        <TexteV2 numberOfLines={2} typo="titreCarte">
          {name}
        </TexteV2>
        {line(lead, p.texteSecondaire)}
        {line(facts, p.texteTertiaire)}
        {line(description, p.texteSecondaire)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignSelf: 'flex-start',
    width: SIDE,
    height: SIDE,
    borderRadius: 14,
    borderCurve: 'continuous',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
  emoji: { fontSize: 26, lineHeight: 32 },
});
