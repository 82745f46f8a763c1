import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Touchable } from '#/ui/touch/Touchable';
import { CaseDeCode } from './CaseDeCode';
import { LONGUEUR_CODE } from './codeDigits';

interface Props {
  chiffres: string;
  enCours: boolean;
  onPress: () => void;
  onLongPress: () => void;
}

const PLACES = Array.from({ length: LONGUEUR_CODE }, (_, place) => place);

/** Shows what is typed in a hidden field, one digit a cell. */
export function CasesDuCode({ chiffres, enCours, onPress, onLongPress }: Props) {
  const { t } = useTranslation();
  return (
    <Touchable
      accessibilityHint={t('onboarding.otpCellsHint')}
      accessibilityLabel={t('auth.twoFactorCellsA11y', { count: chiffres.length, total: LONGUEUR_CODE })}
      accessibilityState={{ busy: enCours }}
      haptic="none"
      noScale
      onLongPress={onLongPress}
      onPress={onPress}
      style={[styles.rangee, enCours && styles.occupee]}
      testID="twofa-cells"
    >
      {PLACES.map((place) => (
        <CaseDeCode chiffre={chiffres[place]} key={place} suivante={place === chiffres.length && !enCours} />
      ))}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', gap: ESPACES_V2.m },
  occupee: { opacity: 0.5 },
});
