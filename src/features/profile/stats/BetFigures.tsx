import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { listOf, textOf } from '#/core/api/servedRows';
import { formatPct, formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { getEventCategoryKey, libelleCategorie } from '#/features/events/categories';
import type { CategoryStats, FullStats, Profile } from '#/features/members/profileRecords';
import { Registre } from '#/ui/controls/Registre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { rangeesParisParCategorie, registreDuResultat, tauxDeReussite } from './statsModel';
import { figure, isKnown, StatsCard, StatsSection, Tuile, Tuiles } from './statsParts';

function Result({ stats }: { stats: FullStats }) {
  const { t } = useTranslation();
  const { texte, texteSecondaire, texteTertiaire, vertTexte } = useRefonteV2();
  const ledger = registreDuResultat(stats);
  const { netProfit = 0 } = stats;
  return (
    <StatsCard style={styles.result}>
      <View accessible testID="statistiques-resultat">
        <TexteV2 couleur={texteSecondaire} typo="metaFort">
          {t('refonte.statistiques.resultat')}
        </TexteV2>
        <View style={styles.amount}>
          <TexteV2
            adjustsFontSizeToFit
            couleur={netProfit > 0 ? vertTexte : texte}
            numberOfLines={1}
            style={styles.shrinks}
            typo="montantHeros"
          >
            {figure(stats.netProfit, (net) => formatZuv(net, { signe: true, unite: false }))}
          </TexteV2>
          <TexteV2 couleur={texteTertiaire} typo="unite">
            {'ZUV'}
          </TexteV2>
        </View>
      </View>
      {ledger ? (
        <Registre
          aLaLigneEnTresGrand
          lignes={[
            { libelle: t('refonte.statistiques.mise'), valeur: formatZuv(ledger.mise) },
            { libelle: t('refonte.statistiques.rendu'), valeur: formatZuv(ledger.rendu) },
          ]}
        />
      ) : null}
      <TexteV2 couleur={texteTertiaire} typo="meta">
        {t('refonte.statistiques.portee')}
      </TexteV2>
    </StatsCard>
  );
}

type Figures = Pick<Profile, 'totalBets' | 'totalWins' | 'winRate' | 'bestStreak'>;

/** What the member's bets came to. `allTime` has the profile's own figures, for that period. Only what is known is drawn. */
export function BetFigures({ stats, allTime }: { stats: FullStats; allTime: Figures | undefined }) {
  const { t } = useTranslation();
  const { lostBets } = stats;
  const wonBets = stats.wonBets ?? allTime?.totalWins;
  const totalBets = stats.totalBets ?? allTime?.totalBets;
  const rate = tauxDeReussite(stats, allTime?.winRate);
  const tiles = [
    { cle: 'paris', libelle: t('refonte.statistiques.paris', { count: totalBets ?? 0 }), valeur: figure(totalBets) },
    { cle: 'reussite', libelle: t('refonte.statistiques.reussite'), valeur: figure(rate, formatPct) },
    {
      cle: 'serie',
      libelle: t('refonte.statistiques.serie'),
      valeur: figure(stats.bestStreak ?? allTime?.bestStreak),
    },
  ].filter(isKnown);
  const details = [
    { libelle: t('refonte.statistiques.gagnes'), valeur: figure(wonBets) },
    { libelle: t('refonte.statistiques.perdus'), valeur: figure(lostBets) },
    { libelle: t('refonte.statistiques.enJeu'), valeur: figure(stats.pendingBets) },
    { libelle: t('refonte.statistiques.rembourses'), valeur: figure(stats.refundedBets) },
    { libelle: t('refonte.statistiques.miseMoyenne'), valeur: figure(stats.averageStake, formatZuv) },
    { libelle: t('refonte.statistiques.meilleurGain'), valeur: figure(stats.biggestWin, formatZuv) },
  ].filter(isKnown);
  return (
    <>
      <Result stats={stats} />
      {tiles.length > 0 ? (
        <Tuiles>
          {tiles.map(({ cle, ...tile }) => (
            <Tuile key={cle} {...tile} testID={`statistiques-${cle}`} />
          ))}
        </Tuiles>
      ) : null}
      {details.length > 0 ? (
        <StatsSection testID="statistiques-detail" titre={t('refonte.statistiques.tesParis')}>
          <StatsCard style={styles.ledger}>
            <Registre aLaLigneEnTresGrand lignes={details} />
          </StatsCard>
        </StatsSection>
      ) : null}
    </>
  );
}

const categoryOf = ({ category, thematic }: CategoryStats) =>
  getEventCategoryKey(textOf(category), null, textOf(thematic));

export function BetsByCategory({ stats }: { stats: FullStats }) {
  const { t } = useTranslation();
  const { secondaire, texte, texteSecondaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  const rows = rangeesParisParCategorie(listOf(stats.byCategory) as CategoryStats[], categoryOf);
  if (rows.length === 0) return null;
  return (
    <StatsSection testID="statistiques-categories" titre={t('refonte.statistiques.parCategorie')}>
      <StatsCard style={styles.categories}>
        {rows.map(({ cle, paris, part }) => (
          <View accessible key={cle} style={styles.category}>
            <View style={!isStacked && styles.line}>
              <TexteV2 style={styles.shrinks} typo="corpsSerreFort">
                {libelleCategorie(cle, t)}
              </TexteV2>
              <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
                {`${figure(paris)} ${t('refonte.statistiques.paris', { count: paris })}`}
              </TexteV2>
            </View>
            <View style={[styles.track, { backgroundColor: secondaire }]}>
              <View style={[styles.track, { width: `${100 * part}%`, backgroundColor: texte }]} />
            </View>
          </View>
        ))}
      </StatsCard>
    </StatsSection>
  );
}

const styles = StyleSheet.create({
  result: { gap: ESPACES_V2.m, marginBottom: ESPACES_V2.m },
  amount: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.m, marginTop: ESPACES_V2.xs },
  shrinks: { flexShrink: 1 },
  ledger: { paddingVertical: ESPACES_V2.m },
  categories: { gap: ESPACES_V2.l },
  category: { gap: ESPACES_V2.m },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: ESPACES_V2.ml },
  track: { height: 4, borderRadius: 2 },
});
