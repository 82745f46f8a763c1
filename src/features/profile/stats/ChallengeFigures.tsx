import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useUserId } from '#/features/auth/useAuth';
import type { ChallengeSummary } from '#/features/members/profileRecords';
import { useActiveChallenges } from '#/features/social/challenges/challengeQueries';
import { PointsBilanV2 } from '#/features/social/friends/BandeauBilanDefis';
import { LienV2 } from '#/ui/controls/LienV2';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { MARQUE_GRAS, TexteAvecGras } from '#/ui/text/TexteAvecGras';
import { TexteV2 } from '#/ui/text/TexteV2';
import {
  bilanDefis,
  comptesDesDefis,
  duelsDesAmis,
  type FriendDuel,
  meneursDesDuels,
  type PeriodStart,
} from './statsModel';
import { figure, StatsCard, StatsSection, Tuile, Tuiles } from './statsParts';

function Lead({ duel, who }: { duel: FriendDuel | null; who: 'jeMene' | 'ilMene' }) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  if (!duel) return null;
  return (
    <TexteAvecGras
      couleur={texteSecondaire}
      gras={duel.pseudo}
      texte={t(`refonte.statistiques.${who}`, { ...duel, pseudo: MARQUE_GRAS })}
      typo="corpsSerre"
      typoGras="corpsSerreGras"
    />
  );
}

const COUNTS = ['gagnes', 'perdus', 'sansSuite'] as const;

export function ChallengeFigures({
  served,
  start,
}: {
  served: ChallengeSummary | null | undefined;
  start: PeriodStart;
}) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const myId = useUserId();
  const { data, isError, isPaused, refetch } = useActiveChallenges();
  const balance = data && bilanDefis(data, start);
  const counts = comptesDesDefis(served, balance);
  const { jeMene, ilMene } = meneursDesDuels(duelsDesAmis(data ?? [], myId, start));
  const wins = balance?.suite.filter(Boolean).length ?? 0;

  return (
    <StatsSection testID="statistiques-defis" titre={t('refonte.statistiques.tesDefis')}>
      <View style={styles.blocks}>
        {counts ? (
          <Tuiles>
            {COUNTS.map((kind) => (
              <Tuile
                key={kind}
                libelle={t(`refonte.statistiques.defis.${kind}`, { count: counts[kind] })}
                testID={`statistiques-defis-${kind}`}
                valeur={figure(counts[kind])}
              />
            ))}
          </Tuiles>
        ) : null}
        {balance?.suite.length ? (
          <StatsCard style={styles.blocks}>
            <View
              accessibilityLabel={t('refonte.statistiques.derniersA11y', { gagnes: wins, sur: balance.suite.length })}
              accessible
              style={styles.line}
            >
              <TexteV2 typo="corpsSerreFort">{t('refonte.statistiques.derniers')}</TexteV2>
              <PointsBilanV2 suite={balance.suite} />
            </View>
            <Lead duel={jeMene} who="jeMene" />
            <Lead duel={ilMene} who="ilMene" />
          </StatsCard>
        ) : null}
        {!data && !isError && !isPaused ? <SqueletteV2 hauteur={76} /> : null}
        {!data && (isError || isPaused) ? (
          <View style={styles.line} testID="statistiques-defis-panne">
            <TexteV2 couleur={texteSecondaire} typo="corpsSerre">
              {t('refonte.statistiques.defisPanne')}
            </TexteV2>
            <LienV2 libelle={t('common.retry')} onPress={() => void refetch()} />
          </View>
        ) : null}
      </View>
    </StatsSection>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: ESPACES_V2.m },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: ESPACES_V2.m,
  },
});
