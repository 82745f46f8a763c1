/*
 * Shows the access choice of a league and its leaderboard twice, once with a podium and once
 * hidden. Privacy and period live in local state, so nothing chosen here leaves the screen.
 */
import { useState } from 'react';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { type LeaderboardPeriod, lireClassement } from '#/features/leagues/leaderboard';
import { ChoixConfidentialite, type ChosenPrivacy } from '#/features/leagues/settings/create/ChoixConfidentialite';
import { LeaderboardSection } from '#/features/leagues/settings/members/LeaderboardSection';
import { createStyles } from '#/features/leagues/settings/members/leaderboardStyles';

/**
 * Derives the other figures from rank and wins: 6 wins at rank 1 give a profit of 600 000 and no
 * open bets, while rank 7 gives 6 open bets.
 */
const row = (username: string, rank: number, totalWins: number) => ({
  userId: username,
  username,
  rank,
  totalWins,
  profit: totalWins * 100_000,
  openBetsCount: rank - 1,
});

/**
 * Two members tie on 6 wins yet hold ranks 1 and 2, and the viewer sits at rank 7, outside the
 * three rows listed.
 */
const PODIUM = lireClassement({
  visibility: 'TOP_3',
  leaderboard: [row('awa', 1, 6), row('malo', 2, 6), row('jade', 3, 4)],
  myPosition: { rank: 7, stats: row('noor', 7, 1) },
});

function Exemples() {
  const colors = useRefonteV2();
  const [privacy, setPrivacy] = useState<ChosenPrivacy>('PRIVATE');
  const [period, setPeriod] = useState<LeaderboardPeriod>('all_time');
  // Both sections receive this object, so changing the period in one changes it in the other.
  const card = { accent: colors.encre, styles: createStyles(colors), period, onPeriodChange: setPeriod };
  return (
    <>
      <ChoixConfidentialite onChange={setPrivacy} valeur={privacy} />
      <LeaderboardSection {...card} classement={PODIUM} />
      <LeaderboardSection {...card} classement={{ ...PODIUM, visibility: 'HIDDEN' }} />
    </>
  );
}

export const leagueSettings = {
  titre: "Réglages d'une ligue",
  recette: "Ce qu'un interrupteur tient éteint : le choix de l'accès, le classement par victoires",
  Exemples,
};
