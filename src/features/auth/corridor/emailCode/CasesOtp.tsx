import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { LONGUEUR_CODE } from '#/features/auth/twoFactor/codeDigits';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { CodeRecu } from './useCodeRecu';

interface CasesOtpProps extends Pick<CodeRecu, 'code' | 'enCours' | 'coller'> {
  onPress: () => void;
}

const PLACES = Array.from({ length: LONGUEUR_CODE }, (_, place) => place);

/** What is typed in the hidden field, one digit a cell. */
export function CasesOtp({ code, enCours, coller, onPress }: CasesOtpProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <Touchable
      accessibilityHint={t('onboarding.otpCellsHint')}
      accessibilityLabel={t('onboarding.otpCellsA11y', { count: code.length, total: LONGUEUR_CODE })}
      haptic="none"
      noScale
      onLongPress={coller}
      onPress={onPress}
      style={[styles.rangee, enCours && styles.occupee]}
      testID="otp-cells"
    >
      {PLACES.map((place) => {
        const active = place === code.length && !enCours;
        return (
          <View
            key={place}
            style={[
              styles.case,
              contour(active ? p.texte : 'transparent', COMPOSANTS_V2.champ.contourActif),
              { backgroundColor: p.carte },
            ]}
          >
            {active ? <View style={[styles.curseur, { backgroundColor: p.vertTexte }]} /> : null}
            <TexteV2 scalable={false} typo="montantFort">
              {code[place]}
            </TexteV2>
          </View>
        );
      })}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', justifyContent: 'space-between', gap: ESPACES_V2.xs, maxWidth: 400 },
  occupee: { opacity: 0.5 },
  case: {
    flexShrink: 1,
    width: 48,
    height: 58,
    borderRadius: RAYONS_V2.boutonGrand,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
  curseur: { position: 'absolute', width: 2, height: 26, borderRadius: 1 },
});
