import type { NavigationProp } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { finDeContestation, peutContester } from '#/features/betting/model/dispute';
import { etapesProgression } from '#/features/betting/model/progression';
import { ContestationDuPari } from '#/features/betting/myBets/list/ContestationDuPari';
import type { Bet } from '#/features/betting/rules/bet';
import { MatchChatDoors } from '#/features/chat/match/MatchChatDoors';
import { TexteV2 } from '#/ui/text/TexteV2';
import { AnnulationDuPari } from './AnnulationDuPari';
import { ChiffresDuPari } from './ChiffresDuPari';
import { ContesterCePari } from './ContesterCePari';
import { ProgressionV2 } from './ProgressionV2';
import { TeteDuPari } from './TeteDuPari';

interface DetailDuPariProps {
  bet: Bet;
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'navigate'>;
}

/** What the bet is on, what became of it, what it costs and brings, and what can still be done. */
export function DetailDuPari({ bet, navigation }: DetailDuPariProps) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const maintenant = useMaintenantMinute(useAuPremierPlan());
  const [conteste, setConteste] = useState(false);
  const ouvrirProfil = useOuvrirProfil();
  const eventId = bet.event?.id ?? bet.eventId;
  const fin = peutContester(bet, maintenant) ? finDeContestation(bet) : null;
  return (
    <ScrollView
      contentContainerStyle={{ paddingBottom: bottom + ESPACES_V2.xl }}
      showsVerticalScrollIndicator={false}
      testID="detail-pari-defilement"
    >
      <TeteDuPari bet={bet} onEvenement={eventId ? () => navigation.navigate('EventDetail', { eventId }) : undefined} />
      {fin ? <ContesterCePari fin={fin} maintenant={maintenant} onPress={() => setConteste(true)} /> : null}
      <Titre texte={t('betDetail.suivi')} />
      <ProgressionV2 etapes={etapesProgression(bet, t, bet.event?.resultAvailableAt)} onAdversaire={ouvrirProfil} />
      <MatchChatDoors matches={bet.matches} />
      <Titre texte={t('betDetail.recu')} />
      <ChiffresDuPari bet={bet} />
      <AnnulationDuPari bet={bet} />
      <ContestationDuPari bet={bet} onClose={() => setConteste(false)} visible={conteste} />
    </ScrollView>
  );
}

const Titre = ({ texte }: { texte: string }) => (
  <TexteV2 accessibilityRole="header" style={styles.titre} typo="titreSection">
    {texte}
  </TexteV2>
);

const styles = StyleSheet.create({
  titre: { marginTop: MESURES_V2.sectionsDenses, marginBottom: ESPACES_V2.ml, marginHorizontal: MESURES_V2.marge },
});
