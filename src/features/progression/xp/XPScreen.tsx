import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { serverNow } from '#/core/serverClock';
import { useMyProfile } from '#/features/members/ownProfile';
import { serieDeVictoires, serieDeXpMe } from '#/features/progression/levels/winStreak';
import { OngletsV2 } from '#/ui/controls/OngletsV2';
import { useReadOnReturn, useRefreshControl } from '#/ui/lists/useRefresh';
import { DetailPage } from '#/ui/pages/DetailPage';
import { Apercu } from './Apercu';
import { EtatDeListeXp, useSourceState } from './EtatDeListeXp';
import { HistoryList, LeaderboardList, RewardList } from './xpLists';
import { useLevelRewards, useMyXP, useXPHistory, useXPLeaderboard, useXPScale } from './xpQueries';

const TABS = [
  { cle: 'overview', libelle: 'xp.tabs.overview' },
  { cle: 'history', libelle: 'xp.tabs.history' },
  { cle: 'rewards', libelle: 'xp.tabs.rewards' },
  { cle: 'leaderboard', libelle: 'xp.tabs.leaderboard' },
] as const;
const ROWS = 50;

type Tab = (typeof TABS)[number]['cle'];

export function XPScreen() {
  const { t } = useTranslation();
  return (
    <DetailPage testID="xp" titre={t('xp.title')}>
      <XPContent />
    </DetailPage>
  );
}

export function XPContent() {
  const { t } = useTranslation();
  const [tab, setTab] = useState<Tab>('overview');
  const [maintenant, setMaintenant] = useState(() => serverNow());
  const xp = useMyXP();
  const scale = useXPScale();
  const profile = useMyProfile();
  const history = useXPHistory(ROWS, 0, tab === 'history');
  const rewards = useLevelRewards(tab === 'rewards');
  const leaderboard = useXPLeaderboard(ROWS, tab === 'leaderboard');
  // A lost bet ends the run of wins without any gain to tell of it.
  useReadOnReturn(xp);

  const sources = { overview: [scale, profile], history: [history], rewards: [rewards], leaderboard: [leaderboard] };
  const refreshControl = useRefreshControl([xp, ...sources[tab]], () => setMaintenant(serverNow()));
  const xpState = useSourceState(xp);
  const scaleState = useSourceState(scale);
  const streak =
    serieDeXpMe(xp.data) ??
    serieDeVictoires(profile.data && { ...profile.data, bestWinStreak: profile.data.bestStreak });

  return (
    <>
      <OngletsV2
        actif={tab}
        onChange={(cle) => setTab(cle as Tab)}
        onglets={TABS.map(({ cle, libelle }) => ({ cle, libelle: t(libelle) }))}
      />
      {tab === 'overview' && xp.data ? (
        <Apercu
          anime
          baremeEnPanne={scaleState.enPanne}
          controleRafraichir={refreshControl}
          echelle={scale.data}
          enCours={streak?.enCours}
          onRelireBareme={scaleState.onReessayer}
          onRelireSerie={() => void profile.refetch()}
          record={streak?.record}
          serieEnPanne={!streak && profile.isError}
          xp={xp.data}
        />
      ) : null}
      {tab === 'overview' && !xp.data ? (
        <EtatDeListeXp {...xpState} phrasePanne={t('xp.etats.phrasePanne')} titrePanne={t('xp.etats.overview.panne')} />
      ) : null}
      {tab === 'history' ? <HistoryList now={maintenant} refreshControl={refreshControl} source={history} /> : null}
      {tab === 'rewards' ? <RewardList refreshControl={refreshControl} source={rewards} /> : null}
      {tab === 'leaderboard' ? (
        <LeaderboardList refreshControl={refreshControl} source={leaderboard} xp={xp.data} />
      ) : null}
    </>
  );
}
