import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useBalanceConnu } from '#/features/wallet/balance';
import { basculerMasquageSolde, useMasquageSolde } from '#/features/wallet/balanceHiding';
import { MASQUE } from '#/features/wallet/hiddenAmounts';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

function useSoldeEnMots() {
  const { t } = useTranslation();
  const solde = useBalanceConnu();
  const masque = useMasquageSolde();
  const libelle = t('refonte.portefeuille.soldeDisponible');
  if (masque) return { masque, montre: MASQUE, lu: t('refonte.portefeuille.soldeMasque') };
  if (solde === null) return { masque, montre: '—', lu: `${libelle} —` };
  return { masque, montre: formatZuv(solde, { unite: false }), lu: `${libelle} ${formatZuv(solde)}` };
}

/** The balance, which a touch hides on every screen. */
export function CarteSolde() {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { masque, montre, lu } = useSoldeEnMots();
  return (
    <View style={[styles.carte, { backgroundColor: p.carte }]}>
      <View accessibilityLabel={lu} accessible style={styles.solde} testID="profile-solde">
        <TexteV2 couleur={p.texteSecondaire} typo="metaFort">
          {t('refonte.portefeuille.soldeDisponible')}
        </TexteV2>
        <View style={styles.montant}>
          <TexteV2 adjustsFontSizeToFit numberOfLines={1} style={styles.chiffres} typo="montantHeros">
            {montre}
          </TexteV2>
          <TexteV2 couleur={p.texteTertiaire} typo="unite">
            {'ZUV'}
          </TexteV2>
        </View>
      </View>
      <Touchable
        accessibilityLabel={t(masque ? 'refonte.portefeuille.afficher' : 'refonte.portefeuille.masquer')}
        noScale
        onPress={basculerMasquageSolde}
        style={styles.oeil}
        testID="profile-oeil"
      >
        <Icon color={p.texteSecondaire} name={masque ? 'eye-off-outline' : 'eye-outline'} size={22} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  carte: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingVertical: ESPACES_V2.l,
    paddingLeft: ESPACES_V2.l,
    borderRadius: RAYONS_V2.bloc,
    borderCurve: 'continuous',
  },
  solde: { flex: 1, gap: ESPACES_V2.xs },
  montant: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.m },
  chiffres: { flexShrink: 1 },
  // The icon stands on the edge of the card's padding, its target reaches beyond.
  oeil: {
    width: MESURES_V2.cible,
    height: MESURES_V2.cible,
    marginTop: -ESPACES_V2.l,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
