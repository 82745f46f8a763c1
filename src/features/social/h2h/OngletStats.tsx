import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { formatZuv } from '#/core/format/amounts';
import { ilYA, localeDesDates } from '#/core/format/relativeDates';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { usePublicProfile } from '#/features/members/publicProfile';
import { useActiveChallenges } from '#/features/social/challenges/challengeQueries';
import { useMoi } from '#/features/social/challenges/useMoi';
import { type LigneDeRegistre, Registre } from '#/ui/controls/Registre';
import { useHorlogeInfosConv } from '#/ui/pages/useHorlogeInfosConv';
import { EtatV2 } from '#/ui/sheets/EtatV2';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useH2HStats } from './h2hQueries';
import { defisEnCoursAvec, MONTANTS_FACE_A_FACE_AFFICHES } from './headToHead';
import { LoadFailure } from './LoadFailure';
import { BarreDuels, DuoFaceAFace, PastilleSerie } from './scoreBlocks';

export function OngletStats({ friendId, pseudoAmi }: { friendId: string; pseudoAmi: string }) {
  const { t, i18n } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const { bottom } = useSafeAreaInsets();
  const now = useHorlogeInfosConv();
  const moi = useMoi();
  const photoUrl = usePublicProfile(friendId).data?.avatarUrl ?? null;
  const challenges = useActiveChallenges().data;
  const { data: stats, isLoading, refetch } = useH2HStats(friendId);

  if (!stats) return isLoading ? <EtatV2 type="chargement" /> : <LoadFailure onRetry={refetch} />;
  const { totalDuels, yourWins, theirWins, draws, lastDuelDate, yourCurrentStreak, theirCurrentStreak } = stats;
  if (totalDuels === 0)
    return <EtatV2 icone="sword" phrase={t('h2h.noDuelsHint')} titre={t('h2h.noDuels')} type="vide" />;

  const last = lastDuelDate ? ilYA(lastDuelDate, now, localeDesDates(i18n.language)) : t('h2h.never');
  const lignes: LigneDeRegistre[] = [{ libelle: t('h2h.lastDuel'), valeur: last }];
  if (challenges && moi.id) {
    const open = defisEnCoursAvec(challenges, moi.id, friendId, now);
    lignes.push({ libelle: t('refonteV2.infosConv.defisEnCours'), valeur: String(open) });
  }
  if (MONTANTS_FACE_A_FACE_AFFICHES) {
    lignes.push(
      { libelle: t('h2h.yourGains'), valeur: formatZuv(stats.yourTotalGains) },
      { libelle: t('h2h.yourBiggest'), valeur: formatZuv(stats.yourBiggestWin) },
    );
  }
  const drawn = draws > 0 ? t('h2h.drawsCount', { count: draws }) : t('refonteV2.infosConv.aucunNul');

  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingBottom: bottom + ESPACES_V2.xxl }]}
      showsVerticalScrollIndicator={false}
      tabIndex={0}
    >
      <DuoFaceAFace
        ami={{ id: friendId, pseudo: pseudoAmi, photoUrl }}
        defaites={theirWins}
        moi={moi}
        victoires={yourWins}
      />
      <View style={styles.bar}>
        <BarreDuels
          defaites={theirWins}
          libelle={t('refonteV2.infosConv.barreA11y', { count: yourWins, lui: theirWins, username: pseudoAmi })}
          nuls={draws}
          victoires={yourWins}
        />
        <TexteV2 align="center" couleur={texteTertiaire} typo="meta">
          {`${t('refonteV2.infosConv.duels', { count: totalDuels })} · ${drawn}`}
        </TexteV2>
      </View>
      {yourCurrentStreak > 0 || theirCurrentStreak > 0 ? (
        <View style={styles.streaks}>
          {yourCurrentStreak > 0 ? (
            <PastilleSerie icone="flash-outline" libelle={t('h2h.streakHot', { count: yourCurrentStreak })} />
          ) : null}
          {theirCurrentStreak > 0 ? (
            <PastilleSerie icone="trending-down-outline" libelle={t('h2h.streakCold', { count: theirCurrentStreak })} />
          ) : null}
        </View>
      ) : null}
      <Registre aLaLigneEnTresGrand lignes={lignes} />
      <TexteV2 couleur={texteTertiaire} typo="meta">
        {t('refonteV2.infosConv.jamaisLesMontants')}
      </TexteV2>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { gap: ESPACES_V2.lx, paddingHorizontal: MESURES_V2.retraitTexte, paddingTop: MESURES_V2.sectionsDenses },
  bar: { gap: ESPACES_V2.m },
  streaks: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: ESPACES_V2.m },
});
