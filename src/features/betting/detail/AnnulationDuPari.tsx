import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { toast } from '#/core/toast';
import { MESURES_V2 } from '#/design/tokens/layout';
import { texteDuPariAnnule } from '#/features/betting/cancellation/cancelPlacedBet';
import { estVivant } from '#/features/betting/model/betStakes';
import { enFace } from '#/features/betting/myBets/card/enFace';
import type { Bet } from '#/features/betting/rules/bet';
import { estPariMarche } from '#/features/betting/rules/gains';
import { resolveBetOriginKind } from '#/features/betting/rules/matchState';
import { FeuilleAnnulationPari } from '#/features/betting/sheet/FeuilleAnnulationPari';
import type { Event } from '#/features/events/event';
import { parisOuverts } from '#/features/events/model/bettingWindow';
import { BoutonV2 } from '#/ui/button/BoutonV2';

/** Two members stand against each other for good. */
const FACE_A_FACE = ['wall', 'challenge'];

/** Once a group is complete, nobody can leave it. */
const annulable = (bet: Bet, now: number) =>
  estVivant(bet) &&
  !FACE_A_FACE.includes(resolveBetOriginKind(bet)) &&
  parisOuverts(bet.event as Event, now) &&
  !(estPariMarche(bet) && bet.status !== 'PENDING');

/** Takes the bet back, as long as bets are open. */
export function AnnulationDuPari({ bet, maintenant }: { bet: Bet; maintenant: number }) {
  const { t } = useTranslation();
  const [ouverte, setOuverte] = useState(false);
  const fermer = () => setOuverte(false);
  const { avatar } = enFace(bet, t);
  const confirmer = (rendu: number) => {
    fermer();
    toast.success(texteDuPariAnnule(rendu));
  };
  return (
    <>
      {annulable(bet, maintenant) ? (
        <BoutonV2
          libelle={t('betDetail.annuler')}
          onPress={() => setOuverte(true)}
          style={styles.bouton}
          taille="grand"
          testID="detail-pari-annuler"
        />
      ) : null}
      <FeuilleAnnulationPari
        adversaire={avatar?.pseudo}
        betId={bet.id}
        eventId={bet.event?.id ?? bet.eventId}
        onAnnule={confirmer}
        onClose={fermer}
        visible={ouverte}
      />
    </>
  );
}

const styles = StyleSheet.create({
  bouton: { marginTop: MESURES_V2.sectionsDenses, marginHorizontal: MESURES_V2.marge },
});
