import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { serverNow } from '#/core/serverClock';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import {
  dateDuMouvement,
  estArgentGagne,
  iconOfMovement,
  montantConnu,
  precisionDuMouvement,
  sensDuMouvement,
  statutDuMouvement,
  titreDuMouvement,
} from '#/features/wallet/movements/movement';
import { mentionOf } from '#/features/wallet/movements/transactionTypes';
import type { Transaction } from '#/features/wallet/records';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { exactAmount } from './figures';

export function MovementCard({ tx, masque }: { tx: Transaction; masque: boolean }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const [openedAt] = useState(() => serverNow());
  const isWon = estArgentGagne(tx);
  const ink = isWon ? p.vertTexte : p.texte;
  const amount = exactAmount(montantConnu(tx), masque, sensDuMouvement(tx) !== 'info');
  // An event has a row of its own below.
  const note = [mentionOf(tx.type), tx.eventId ? '' : precisionDuMouvement(tx, masque)].filter(Boolean).join(' · ');
  return (
    <View style={[styles.card, { backgroundColor: p.carte }]}>
      <View style={styles.head}>
        <View style={[styles.tile, { backgroundColor: isWon ? p.selection : p.secondaire }]}>
          <Icon color={ink} name={iconOfMovement(tx.type)} size={18} />
        </View>
        <TexteV2 accessibilityRole="header" style={styles.title} typo="titreCarte">
          {titreDuMouvement(tx)}
        </TexteV2>
        {statutDuMouvement(tx) ? <PastilleV2 libelle={t('refonteV2.historique.statutEnCours')} /> : null}
      </View>
      <View accessibilityLabel={amount.spoken} accessible style={styles.amount}>
        <TexteV2 couleur={ink} testID="mouvement-montant" typo="montantHeros">
          {amount.shown}
        </TexteV2>
        <TexteV2 couleur={p.texteTertiaire} typo="unite">
          {'ZUV'}
        </TexteV2>
      </View>
      {note ? (
        <TexteV2 couleur={p.texteSecondaire} typo="corpsSerre">
          {note}
        </TexteV2>
      ) : null}
      <TexteV2 couleur={p.texteTertiaire} typo="meta">
        {dateDuMouvement(tx.createdAt, openedAt)}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: ESPACES_V2.xs, padding: ESPACES_V2.l, borderRadius: RAYONS_V2.bloc, borderCurve: 'continuous' },
  head: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml },
  tile: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RAYONS_V2.vignette,
    borderCurve: 'continuous',
  },
  title: { flex: 1 },
  amount: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: ESPACES_V2.m,
    marginTop: ESPACES_V2.ml,
  },
});
