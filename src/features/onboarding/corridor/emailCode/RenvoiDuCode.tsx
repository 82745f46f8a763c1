import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatDuration } from '#/core/format/durations';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { LienCouloir } from '#/features/onboarding/corridor/kit/LienCouloir';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { MARQUE_GRAS, TexteAvecGras } from '#/ui/text/TexteAvecGras';
import type { CodeRecu } from './useCodeRecu';
import { usePressePapiers } from './usePressePapiers';

/** A new code, once the last one has had time to arrive, and the one that was copied from the mail. */
export function RenvoiDuCode({ reste, renvoyer, coller }: CodeRecu) {
  const { t } = useTranslation();
  const aColler = usePressePapiers();
  return (
    <View style={styles.rangee}>
      <View style={styles.renvoi}>
        {reste > 0 ? (
          <TexteAvecGras
            gras={formatDuration(reste)}
            texte={t('onboarding.otpResendIn', { time: MARQUE_GRAS })}
            typo="corps"
            typoGras="titreCarte"
          />
        ) : (
          <LienCouloir libelle={t('onboarding.otpResend')} onPress={renvoyer} testID="otp-resend" variante="action" />
        )}
      </View>
      {aColler ? <BoutonV2 libelle={t('onboarding.otpPaste')} onPress={coller} testID="otp-paste" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    minHeight: MESURES_V2.cible,
    marginTop: ESPACES_V2.l,
  },
  renvoi: { flexGrow: 1, flexShrink: 1 },
});
