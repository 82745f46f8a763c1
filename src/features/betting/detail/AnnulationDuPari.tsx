import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { poserSoldeServi } from '#/core/session/servedBalance';
import { toast } from '#/core/toast';
import { MESURES_V2 } from '#/design/tokens/layout';
import { useCancelBet } from '#/features/betting/cancellation/useCancelBet';
import { estVivant } from '#/features/betting/model/betStakes';
import { enFace } from '#/features/betting/myBets/card/enFace';
import type { Bet } from '#/features/betting/rules/bet';
import { estPariMarche } from '#/features/betting/rules/gains';
import { FeuilleAnnulationPari } from '#/features/betting/sheet/FeuilleAnnulationPari';
import type { Event } from '#/features/events/event';
import { parisOuverts } from '#/features/events/model/bettingWindow';
import { BoutonV2 } from '#/ui/button/BoutonV2';

/** Once a group is complete, nobody can leave it. */
const annulable = (bet: Bet, now: number) =>
  estVivant(bet) && parisOuverts(bet.event as Event, now) && !(estPariMarche(bet) && bet.status !== 'PENDING');

/** Takes the bet back, as long as bets are open. */
export function AnnulationDuPari({ bet, maintenant }: { bet: Bet; maintenant: number }) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const [ouverte, setOuverte] = useState(false);
  const fermer = () => setOuverte(false);
  const { envoyer, rafraichir } = useCancelBet(bet.event?.id ?? bet.eventId, fermer);
  const { avatar } = enFace(bet, t);

  const annuler = async (betId: string) => {
    const session = generationDeSession();
    const reponse = await envoyer(betId);
    if (sessionToujours(session)) poserSoldeServi(client, reponse.newBalance);
    return reponse;
  };
  const confirmer = (rendu: number) => {
    fermer();
    rafraichir();
    toast.success(t('refonte.pari.annulation.succes', { montant: formatZuv(rendu) }));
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
        envoyer={annuler}
        onAnnule={confirmer}
        onClose={fermer}
        onRelire={rafraichir}
        visible={ouverte}
      />
    </>
  );
}

const styles = StyleSheet.create({
  bouton: { marginTop: MESURES_V2.sectionsDenses, marginHorizontal: MESURES_V2.marge },
});
