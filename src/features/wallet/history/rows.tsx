import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { enPhrases } from '#/core/format/spoken';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { amountTexts } from '#/features/wallet/hiddenAmounts';
import { MovementLine } from '#/features/wallet/movements/MovementLine';
import {
  estArgentGagne,
  montantConnu,
  precisionDuMouvement,
  sensDuMouvement,
  titreDuMouvement,
} from '#/features/wallet/movements/movement';
import { mentionOf } from '#/features/wallet/movements/transactionTypes';
import type { Transaction } from '#/features/wallet/records';
import { TexteV2 } from '#/ui/text/TexteV2';

interface MouvementRangeeProps {
  tx: Transaction;
  quand: string;
  masque: boolean;
  onDetail: (id: string) => void;
}

export const MouvementRangee = memo(function MouvementRangee({ tx, quand, masque, onDetail }: MouvementRangeeProps) {
  const { t } = useTranslation();
  const { id, type } = tx;
  const isInformative = sensDuMouvement(tx) === 'info';
  const title = titreDuMouvement(tx);
  const subtitle = [mentionOf(type), precisionDuMouvement(tx, masque)].filter(Boolean).join(' · ');
  const amount = amountTexts(montantConnu(tx), masque, { signe: !isInformative });
  const tone = estArgentGagne(tx) ? 'won' : 'plain';
  return (
    <MovementLine
      amount={amount.shown}
      hint={t('refonteV2.historique.ouvreLeDetail')}
      label={enPhrases(title, subtitle, amount.spoken, quand)}
      onPress={() => onDetail(id)}
      subtitle={subtitle}
      subtitleLines={2}
      testIDs={{
        row: `historique-mouvement-${id}`,
        end: `historique-droite-${id}`,
        amount: `historique-montant-${id}`,
      }}
      title={title}
      tone={isInformative ? 'quiet' : tone}
      type={type}
      when={quand}
    />
  );
});

interface EnteteDeGroupeProps {
  titre: string;
  sousTotal: number | null;
  masque: boolean;
}

export const EnteteDeGroupe = memo(function EnteteDeGroupe({ titre, sousTotal, masque }: EnteteDeGroupeProps) {
  const { texteTertiaire } = useRefonteV2();
  const amount = sousTotal === null ? null : amountTexts(sousTotal, masque, { signe: true, unite: true });
  return (
    <View
      accessibilityLabel={amount ? `${titre}, ${amount.spoken}` : titre}
      accessibilityRole="header"
      accessible
      style={[styles.spread, styles.header]}
    >
      <TexteV2 couleur={texteTertiaire} typo="libelle">
        {titre}
      </TexteV2>
      {amount ? (
        <TexteV2 couleur={texteTertiaire} testID={`historique-sous-total-${titre}`} typo="meta">
          {amount.shown}
        </TexteV2>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  spread: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.m,
  },
  header: { paddingTop: ESPACES_V2.lx, paddingBottom: ESPACES_V2.xs, paddingHorizontal: MESURES_V2.marge },
});

/** Two texts at the two ends of a line, or one under the other when they don't fit. */
export const spreadLine = styles.spread;
