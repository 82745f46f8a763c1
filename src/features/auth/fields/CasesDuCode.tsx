import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { contour } from '#/design/tokens/colors';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { LONGUEUR_CODE } from './codeDigits';

interface CasesDuCodeProps {
  chiffres: string;
  /** The code is being checked: nothing can be typed. */
  occupe: boolean;
  /** What is typed goes elsewhere. */
  sansCurseur?: boolean;
  accessibilityLabel: string;
  onPress: () => void;
  onLongPress: () => void;
  /** Of the row. */
  style?: StyleProp<ViewStyle>;
  /** Of each cell. */
  styleCase?: StyleProp<ViewStyle>;
  testID: string;
}

const PLACES = Array.from({ length: LONGUEUR_CODE }, (_, place) => place);

/** What is typed in a hidden field, one digit a cell, with the cursor that the field can't show. */
export function CasesDuCode({ chiffres, occupe, sansCurseur = false, style, styleCase, ...touche }: CasesDuCodeProps) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  return (
    <Touchable
      {...touche}
      accessibilityHint={t('onboarding.otpCellsHint')}
      accessibilityState={{ disabled: occupe, busy: occupe }}
      disabled={occupe}
      noScale
      style={[styles.rangee, occupe && styles.occupee, style]}
    >
      {PLACES.map((place) => {
        const suivante = place === chiffres.length && !occupe;
        return (
          <View
            aria-hidden
            key={place}
            style={[
              styles.case,
              contour(suivante ? p.texte : 'transparent', COMPOSANTS_V2.champ.contourActif),
              { backgroundColor: p.carte },
              styleCase,
            ]}
          >
            {suivante && !sansCurseur ? <View style={[styles.curseur, { backgroundColor: p.vertTexte }]} /> : null}
            <TexteV2 scalable={false} typo="montantFort">
              {chiffres[place]}
            </TexteV2>
          </View>
        );
      })}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', gap: ESPACES_V2.m },
  occupee: { opacity: 0.5 },
  case: {
    flex: 1,
    height: 58,
    borderRadius: RAYONS_V2.boutonGrand,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
  curseur: { position: 'absolute', width: 2, height: 26, borderRadius: 1 },
});
