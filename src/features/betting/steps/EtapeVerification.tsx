import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { type LigneDeRegistre, Registre } from '#/ui/controls/Registre';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { RappelEvenement, type RappelEvenementProps } from './blocks/RappelEvenement';
import { RETRAIT } from './blocks/retrait';

interface EtapeVerificationProps {
  rappel: RappelEvenementProps;
  lignes: readonly LigneDeRegistre[];
  /** In hundredths of a ZUV. */
  soldeApres: number;
}

/** The bet as it is about to be sent. */
export function EtapeVerification({ rappel, lignes, soldeApres }: EtapeVerificationProps) {
  const { t } = useTranslation();
  const { texteSecondaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const libelle = t('refonte.pari.recap.soldeApres');
  const montant = formatZuv(soldeApres);
  return (
    <View style={styles.etape}>
      <RappelEvenement {...rappel} />
      <Registre lignes={lignes} style={styles.registre} variante="releve" />
      <View
        accessibilityLabel={t('refonte.pari.optionA11y', { libelle, valeur: montant })}
        accessible
        style={[styles.solde, tresGrand && styles.passeALaLigne]}
      >
        <TexteV2 couleur={texteSecondaire} style={styles.libelle} typo="corpsSerre">
          {libelle}
        </TexteV2>
        <TexteV2 couleur={texteSecondaire} style={styles.montant} typo="corpsSerre">
          {montant}
        </TexteV2>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  etape: { gap: ESPACES_V2.lx },
  registre: { marginHorizontal: RETRAIT },
  solde: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.l,
    marginHorizontal: RETRAIT,
  },
  passeALaLigne: { flexWrap: 'wrap' },
  libelle: { flexShrink: 1 },
  montant: { fontVariant: ['tabular-nums'] },
});
