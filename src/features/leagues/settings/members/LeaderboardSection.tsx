import { Fragment, memo, type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { GroupLeaderboardEntry, GroupLeaderboardPage, LeaderboardPeriod } from '#/features/leagues/leaderboard';
import { useGroupLeaderboard } from '#/features/leagues/leagueQueries';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { complementDeCible } from '#/ui/controls/cible';
import { Icon } from '#/ui/icon/Icon';
import { LoadingDots } from '#/ui/legacy/LoadingDots';
import { ProfileLink } from '#/ui/links/ProfileLink';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import {
  classementPasCommence,
  etatDuClassement,
  lignesDuClassement,
  rangsAffiches,
  sautDeRang,
} from './leaderboardRows';
import { type LeaderboardStyles, PERIOD_PILL } from './leaderboardStyles';

const PERIODS = [
  ['weekly', 'groups.leaderboardPeriodWeek'],
  ['monthly', 'groups.leaderboardPeriodMonth'],
  ['all_time', 'groups.leaderboardPeriodAll'],
] as const;

const PODIUM = 3;
const SLOP = { top: complementDeCible(PERIOD_PILL), bottom: complementDeCible(PERIOD_PILL) };

interface Look {
  /** The fill of the chosen period. */
  accent: string;
  styles: LeaderboardStyles;
}

interface LeaderboardSectionProps extends Look {
  classement: GroupLeaderboardPage | undefined;
  period: LeaderboardPeriod;
  onPeriodChange: (period: LeaderboardPeriod) => void;
  chargement?: boolean;
  enPanne?: boolean;
  onReessayer?: () => void;
}

function RankRow({ row, rank, styles }: { row: GroupLeaderboardEntry; rank: number; styles: LeaderboardStyles }) {
  const { t } = useTranslation();
  const { texte, texteSecondaire } = useRefonteV2();
  const isOnPodium = rank <= PODIUM;
  const wins = t('groups.leaderboardWins', { count: row.totalWins ?? 0 });
  const record = row.openBetsCount
    ? `${wins} · ${t('groups.leaderboardOpenBets', { count: row.openBetsCount })}`
    : wins;
  return (
    <ProfileLink
      accessibilityLabel={`${rank}, ${row.username}, ${record}`}
      memberId={row.userId}
      style={styles.row}
      testID={`classement-rang-${row.rank}`}
    >
      <View style={[styles.rank, isOnPodium && styles.podium]}>
        <TexteV2
          couleur={isOnPodium ? texte : texteSecondaire}
          style={styles.figures}
          typo={isOnPodium ? 'petitGras' : 'libelle'}
        >
          {rank}
        </TexteV2>
      </View>
      <AvatarR identifiant={row.userId} photoUrl={row.avatarUrl ?? null} pseudo={row.username} taille={28} />
      <View style={styles.names}>
        <TexteV2 numberOfLines={1} typo="libelle">
          {row.username}
        </TexteV2>
        <TexteV2 couleur={texteSecondaire} style={styles.figures} typo="meta">
          {record}
        </TexteV2>
      </View>
    </ProfileLink>
  );
}

interface NoticeProps {
  icon?: string;
  title?: string;
  text: string;
  testID?: string;
  styles: LeaderboardStyles;
  children?: ReactNode;
}

function Notice({ icon, title, text, testID, styles, children }: NoticeProps) {
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.state} testID={testID}>
      {icon ? <Icon color={texteTertiaire} name={icon} size={20} /> : null}
      {title ? <TexteV2 typo="libelle">{title}</TexteV2> : null}
      <TexteV2 align="center" couleur={texteSecondaire} typo="meta">
        {text}
      </TexteV2>
      {children}
    </View>
  );
}

function Body({ classement, chargement = false, enPanne = false, onReessayer, styles }: LeaderboardSectionProps) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  const rows = lignesDuClassement(classement);
  switch (etatDuClassement({ classement, chargement, enPanne })) {
    case 'chargement':
      return (
        <View accessibilityLabel={t('common.loading')} accessible style={styles.state} testID="classement-chargement">
          <LoadingDots size="small" />
        </View>
      );
    case 'panne':
      return (
        <Notice
          icon="alert-circle-outline"
          styles={styles}
          testID="classement-panne"
          text={t('ligueReglages.classement.erreur')}
        >
          {onReessayer ? (
            <BoutonV2
              libelle={t('common.retry')}
              onPress={onReessayer}
              testID="classement-reessayer"
              variante="texte"
            />
          ) : null}
        </Notice>
      );
    case 'masque':
      return (
        <Notice
          icon="lock-closed-outline"
          styles={styles}
          testID="classement-masque"
          text={t('ligueReglages.classement.masqueTexte')}
          title={t('ligueReglages.classement.masqueTitre')}
        />
      );
    case 'vide':
      return <Notice styles={styles} text={t('groups.leaderboardEmpty')} />;
  }
  if (classementPasCommence(rows, classement?.hasSettledBets)) {
    return (
      <Notice
        icon="trophy-outline"
        styles={styles}
        testID="classement-pas-commence"
        text={t('groups.leaderboardNotStarted')}
      />
    );
  }
  const ranks = rangsAffiches(rows);
  return (
    <>
      {rows.map((row, place) => (
        <Fragment key={row.userId}>
          {sautDeRang(rows[place - 1], row) ? (
            <View style={styles.gap} testID="classement-rupture">
              <Icon color={texteTertiaire} name="ellipsis-horizontal" size={16} />
            </View>
          ) : null}
          <RankRow rank={ranks[place] ?? row.rank} row={row} styles={styles} />
        </Fragment>
      ))}
      {classement?.visibility === 'TOP_3' ? (
        <TexteV2 couleur={texteSecondaire} style={styles.note} typo="meta">
          {t('ligueReglages.classement.podiumNote')}
        </TexteV2>
      ) : null}
    </>
  );
}

export const LeaderboardSection = memo(function LeaderboardSection(props: LeaderboardSectionProps) {
  const { classement, period, accent, styles, onPeriodChange } = props;
  const { t } = useTranslation();
  const { surEncre, texteSecondaire, texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <TexteV2 accessibilityRole="header" couleur={texteTertiaire} typo="libelle">
          {t('groups.leaderboardTitle')}
        </TexteV2>
        {classement?.visibility === 'HIDDEN' ? null : (
          <View accessibilityRole="radiogroup" style={styles.periods}>
            {PERIODS.map(([value, label]) => (
              <Touchable
                accessibilityRole="radio"
                accessibilityState={{ checked: value === period }}
                activeOpacity={1}
                hitSlop={SLOP}
                key={value}
                onPress={() => onPeriodChange(value)}
                style={[styles.period, value === period && { backgroundColor: accent }]}
              >
                <TexteV2 couleur={value === period ? surEncre : texteSecondaire} typo="metaFort">
                  {t(label)}
                </TexteV2>
              </Touchable>
            ))}
          </View>
        )}
      </View>
      <Body {...props} />
    </View>
  );
});

export function ClassementDesReglages({ groupId, ...look }: Look & { groupId: string }) {
  const [period, setPeriod] = useState<LeaderboardPeriod>('all_time');
  const { data, isLoading, isError, isPaused, refetch } = useGroupLeaderboard(groupId, period);
  return (
    <LeaderboardSection
      {...look}
      chargement={isLoading}
      classement={data}
      enPanne={isError || isPaused}
      onPeriodChange={setPeriod}
      onReessayer={() => refetch()}
      period={period}
    />
  );
}
