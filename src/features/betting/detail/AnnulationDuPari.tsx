import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { toast } from '#/core/toast';
import { MESURES_V2 } from '#/design/tokens/layout';
import { texteDuPariAnnule } from '#/features/betting/cancellation/cancelPlacedBet';
import { estVivant } from '#/features/betting/model/betStakes';
import { enFace } from '#/features/betting/myBets/card/enFace';
import type { Bet } from '#/features/betting/rules/bet';
import { FeuilleAnnulationPari } from '#/features/betting/sheet/FeuilleAnnulationPari';
import { BoutonV2 } from '#/ui/button/BoutonV2';

/** Takes the bet back. Whether that can be done, the sheet asks the server. */
export function AnnulationDuPari({ bet }: { bet: Bet }) {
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
      {estVivant(bet) ? (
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
