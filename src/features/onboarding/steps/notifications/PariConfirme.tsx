import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatZuv } from '#/core/format/amounts';
import { zuvToCentimes } from '#/core/format/currency';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { ObjetIllustre } from '#/features/shop/art/ObjetIllustre';
import { TexteV2 } from '#/ui/text/TexteV2';

export interface PariPlace {
  stakeZuv: number;
  campName: string;
}

/** Says that the bet just placed is in play. */
export function PariConfirme({ stakeZuv, campName }: PariPlace) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const amount = formatZuv(zuvToCentimes(stakeZuv), { unite: false });
  return (
    <View style={styles.bloc}>
      <View style={styles.haut} />
      <ObjetIllustre objet="a-bet" taille={96} />
      <TexteV2 accessibilityRole="header" align="center" style={styles.titre} typo="titreEntree">
        {t('onboarding.notifPrimerConfirmTitle')}
      </TexteV2>
      <TexteV2 align="center" couleur={p.texteSecondaire} style={styles.phrase}>
        {t('onboarding.notifPrimerConfirmSubtitle')}
      </TexteV2>
      <TexteV2 align="center" style={styles.mise} testID="notifications-primer-stake" typo="corpsSerreGras">
        {t('onboarding.notifPrimerStake', { amount, camp: campName })}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  bloc: { flex: 1, alignItems: 'center', paddingHorizontal: MESURES_V2.marge },
  // Gives way on a low screen.
  haut: { height: 120, flexShrink: 1 },
  titre: { marginTop: ESPACES_V2.l },
  phrase: { marginTop: ESPACES_V2.m },
  mise: { marginTop: ESPACES_V2.ml },
});
