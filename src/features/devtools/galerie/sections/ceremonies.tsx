import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useCelebration } from '#/features/ceremonies/CelebrationProvider';
import { useCeremony } from '#/features/ceremonies/CeremonyProvider';
import type { MatchingResult } from '#/features/ceremonies/queue/records';
import { DailyRewardCeremony } from '#/features/ceremonies/scenes/DailyRewardCeremony';
import { WinRevealCeremony } from '#/features/ceremonies/scenes/WinRevealCeremony';
import { BoutonV2 } from '#/ui/button/BoutonV2';

const PARI = { eventTitle: 'La France gagne la finale ?', issue: 'Oui', issueSide: 'A', amount: 200_000 };
const RESULTATS: Record<MatchingResult, string> = {
  matched: 'Apparié',
  partial: 'En partie',
  pending: 'Confirmé',
  queued: 'En attente',
  error: 'Refusé',
};
const COFFRE = [{ xp: 150, bonus: 100 }];

function Exemples() {
  const ceremony = useCeremony();
  const celebration = useCelebration();
  const [ouverte, ouvrir] = useState<'WON' | 'LOST' | 'jour'>();
  const fermer = () => ouvrir(undefined);
  const apparier = (resultat: MatchingResult) => () =>
    ceremony.showMatching(PARI).resolve(resultat, { matched: 120_000, queued: 80_000 });
  const boutons: [string, () => void][] = [
    ['Victoire', () => ouvrir('WON')],
    ['Défaite', () => ouvrir('LOST')],
    ['Niveau', () => ceremony.showLevelUp({ newLevel: 12, totalXp: 5400 })],
    ['Récompense du jour', () => ouvrir('jour')],
    ['Succès', () => ceremony.showAchievementToast({ name: 'Cinq de suite', icon: 'flame', reward: 150 })],
    ['Confettis', () => celebration.showConfetti()],
    ['Pluie de ZUV', () => celebration.showCoinRain()],
    ['Gain de XP', () => celebration.showFloatingXP(40)],
    ...Object.entries(RESULTATS).map(([resultat, libelle]): [string, () => void] => [
      libelle,
      apparier(resultat as MatchingResult),
    ]),
  ];
  return (
    <View style={styles.boutons}>
      {boutons.map(([libelle, onPress]) => (
        <BoutonV2
          key={libelle}
          libelle={libelle}
          onPress={onPress}
          taille="petit"
          testID={`galerie-ceremonie-${libelle}`}
        />
      ))}
      <WinRevealCeremony
        {...PARI}
        currentStreak={3}
        onDismiss={fermer}
        outcome={ouverte === 'jour' ? undefined : ouverte}
        username="noor"
        visible
        winAmount={380_000}
        xpGained={40}
      />
      <DailyRewardCeremony dayStreak={7} onDismiss={fermer} rewards={COFFRE} visible={ouverte === 'jour'} />
    </View>
  );
}

const styles = StyleSheet.create({ boutons: { flexDirection: 'row', flexWrap: 'wrap', gap: ESPACES_V2.ml } });

export const ceremonies = { titre: 'Cérémonies', recette: 'Chaque bouton en joue une', Exemples };
