import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { Reglette } from '#/ui/ruler/Reglette';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { definirSeuilPoolParDefaut } from './betPreferences';
import { gainZuvDuSeuil, MISE_EXEMPLE_CENTIMES, seuilDuGainZuv } from './gainMinimum';
import { POOL_ODDS_MAX, POOL_ODDS_MIN } from './poolOdds';

/** The least that the common pot has to bring, told as the gain of a round stake. */
export function SeuilParDefaut({ seuil }: { seuil: number }) {
  const { t } = useTranslation();
  const { texteTertiaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const libelle = t('refonte.pari.pool.gainMinimum');
  const exemple = t('settings.poolScreen.example', { mise: formatZuv(MISE_EXEMPLE_CENTIMES, { unite: false }) });
  return (
    <View style={styles.seuil} testID="pool-seuil">
      <View style={tresGrand ? styles.pile : styles.ligne} testID="pool-seuil-entete">
        <TexteV2 style={styles.libelle} typo="corpsSerreGras">
          {libelle}
        </TexteV2>
        <TexteV2 couleur={texteTertiaire} style={!tresGrand && styles.aDroite} typo="meta">
          {exemple}
        </TexteV2>
      </View>
      <Reglette
        accessibilityLabel={`${libelle}, ${exemple}`}
        gain
        maxZuv={gainZuvDuSeuil(POOL_ODDS_MAX)}
        minZuv={gainZuvDuSeuil(POOL_ODDS_MIN)}
        onChange={(gain) => definirSeuilPoolParDefaut(seuilDuGainZuv(gain))}
        tailleMontant={30}
        testID="pool-reglette"
        valeurZuv={gainZuvDuSeuil(seuil)}
      />
    </View>
  );
}

const RETRAIT = MESURES_V2.retraitTexte - MESURES_V2.marge;

const styles = StyleSheet.create({
  seuil: { gap: ESPACES_V2.m, marginTop: ESPACES_V2.xl, marginHorizontal: MESURES_V2.marge },
  ligne: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: ESPACES_V2.ml,
    marginHorizontal: RETRAIT,
  },
  pile: { gap: ESPACES_V2.micro, marginHorizontal: RETRAIT },
  libelle: { flexShrink: 1 },
  aDroite: { flexShrink: 1, textAlign: 'right' },
});
