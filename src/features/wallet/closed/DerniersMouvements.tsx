import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { enPhrases } from '#/core/format/spoken';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { amountTexts } from '#/features/wallet/hiddenAmounts';
import { MOVEMENT_TILE, MovementLine, movementRow } from '#/features/wallet/movements/MovementLine';
import { estTypeGagne, precisionDuMouvement, titreDuMouvement } from '#/features/wallet/movements/movement';
import { mentionOf, mouvementInformatif } from '#/features/wallet/movements/transactionTypes';
import { isUsable } from '#/features/wallet/records';
import { SqueletteV2 } from '#/ui/sheets/SqueletteV2';
import { EnChargement } from '#/ui/skeletons/EnChargement';
import { type LigneDuReleve, MOUVEMENTS_MONTRES } from './statement';

interface Shared {
  masque: boolean;
  onLigne: (transactionId: string) => void;
}

const titreDeLigne = ({ tx, nombre }: LigneDuReleve) => titreDuMouvement(tx, nombre);

const RangeeMouvement = memo(function RangeeMouvement({ ligne, masque, onLigne }: Shared & { ligne: LigneDuReleve }) {
  const { txId, type, montant, jour, quand, tx } = ligne;
  const { t } = useTranslation();
  const isInformative = mouvementInformatif(type) !== null;
  const title = titreDeLigne(ligne);
  const subtitle = [precisionDuMouvement(tx, masque), mentionOf(type)].filter(Boolean).join(' · ');
  const when = jour === 'hier' ? t('refonteV2.portefeuille.hier') : quand;
  const size = isInformative ? Math.abs(montant) : montant;
  const amount = amountTexts(isUsable(tx.amount) ? size : null, masque, { signe: !isInformative });
  return (
    <MovementLine
      amount={amount.shown}
      label={enPhrases(title, subtitle, when, amount.spoken)}
      onPress={() => onLigne(txId)}
      subtitle={subtitle}
      subtitleLines={1}
      testIDs={{ row: `portefeuille-releve-${txId}`, amount: `portefeuille-releve-montant-${txId}` }}
      title={title}
      tone={estTypeGagne(type) && montant > 0 ? 'won' : 'plain'}
      type={type}
      when={when}
    />
  );
});

export const DerniersMouvements = ({ lignes, masque, onLigne }: Shared & { lignes: readonly LigneDuReleve[] }) => (
  <View testID="portefeuille-releve">
    {lignes.map((ligne) => (
      <RangeeMouvement key={ligne.cle} ligne={ligne} masque={masque} onLigne={onLigne} />
    ))}
  </View>
);

const PLACES = Array.from({ length: MOUVEMENTS_MONTRES }, (_, place) => place);

export const SqueletteMouvements = () => (
  <EnChargement testID="portefeuille-mouvements-squelette">
    {PLACES.map((place) => (
      <View key={place} style={movementRow}>
        <SqueletteV2 hauteur={MOVEMENT_TILE} largeur={MOVEMENT_TILE} rayon={RAYONS_V2.puce} />
        <View style={styles.bars}>
          <SqueletteV2 hauteur={14} largeur="55%" rayon={RAYONS_V2.pastille} />
          <SqueletteV2 hauteur={12} largeur="35%" rayon={RAYONS_V2.pastille} />
        </View>
      </View>
    ))}
  </EnChargement>
);

const styles = StyleSheet.create({ bars: { flex: 1, gap: ESPACES_V2.s } });
