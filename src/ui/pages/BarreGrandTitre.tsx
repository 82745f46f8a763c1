import { memo, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useColors } from '#/design/theme/useTheme';
import { Icon } from '#/ui/icon/Icon';
import { Touchable } from '#/ui/touch/Touchable';
import { fondDeBarreAu, hauteurBarre, hauteurVoile } from './grandTitreGeometry';
import { PetitTitre, TexteDePetitTitre } from './PetitTitre';
import { useReserveEnTete } from './useGrandTitre';
import { VoileEnTete } from './VoileEnTete';

interface BarreGrandTitreProps {
  titre: string;
  scrollY?: SharedValue<number>;
  /** Title and background are there from the start. */
  titreFixe?: boolean;
  titreAGauche?: boolean;
  titreMarque?: boolean;
  /** Colour of the background. */
  fond: string;
  onBack?: (() => void) | undefined;
  gauche?: ReactNode;
  droite?: ReactNode;
  /** With a fixed title on the left and no back button, gives `droite` the rest of the row. */
  droiteEtiree?: boolean;
  decalageHaut?: number | undefined;
  /** Plain, instead of a veil that lets the content go softly. */
  opaque?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

function Retour({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation();
  const { text } = useColors();
  return (
    <Touchable accessibilityLabel={t('common.back')} hitSlop={8} noScale onPress={() => onBack()} style={styles.retour}>
      <Icon color={text.main} name="chevron-back" size={20} />
    </Touchable>
  );
}

/** Lies over the top of a page and lets touches through, except on its controls. */
export const BarreGrandTitre = memo(function BarreGrandTitre({
  titre,
  scrollY,
  titreFixe = false,
  titreAGauche = false,
  titreMarque = false,
  fond,
  onBack,
  gauche,
  droite,
  droiteEtiree = false,
  decalageHaut,
  opaque = false,
  style,
  testID,
}: BarreGrandTitreProps) {
  const encart = useReserveEnTete();
  const immobile = useSharedValue(0);
  const haut = decalageHaut ?? encart;
  const barre = haut + hauteurBarre();
  const defilement = scrollY ?? immobile;
  const enLigne = droiteEtiree && titreFixe && titreAGauche && !onBack;
  const apparition = useAnimatedStyle(() => (titreFixe ? { opacity: 1 } : fondDeBarreAu(defilement.get())));

  return (
    <View
      style={[styles.enveloppe, { height: opaque ? barre : hauteurVoile(haut, hauteurBarre()) }, style]}
      testID={testID}
    >
      <Animated.View style={[styles.fond, apparition]}>
        {opaque ? (
          <View style={[StyleSheet.absoluteFill, { backgroundColor: fond }]} testID="fond-en-tete-opaque" />
        ) : (
          <VoileEnTete fond={fond} testID="voile-en-tete" />
        )}
      </Animated.View>
      <View style={[styles.rangee, { height: barre, paddingTop: haut }]}>
        {onBack ? <Retour onBack={onBack} /> : null}
        {onBack || enLigne ? null : <View style={styles.gauche}>{gauche}</View>}
        {enLigne ? (
          <TexteDePetitTitre marque={titreMarque} testID="titre-en-ligne" titre={titre} />
        ) : (
          <PetitTitre
            aGauche={titreAGauche}
            decalageHaut={haut}
            fixe={titreFixe}
            marque={titreMarque}
            scrollY={defilement}
            titre={titre}
          />
        )}
        <View style={[styles.droite, enLigne ? styles.etiree : styles.auBout]}>{droite}</View>
      </View>
    </View>
  );
});

const BOUTON = 32;

const styles = StyleSheet.create({
  enveloppe: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 2, pointerEvents: 'box-none' },
  fond: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  rangee: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, pointerEvents: 'box-none' },
  retour: {
    width: BOUTON,
    height: BOUTON,
    borderRadius: radiusV2.control,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
  gauche: { minWidth: BOUTON, alignItems: 'flex-start', pointerEvents: 'box-none' },
  droite: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'box-none' },
  etiree: { flex: 1, marginLeft: 12 },
  auBout: { minWidth: BOUTON, marginLeft: 'auto', justifyContent: 'flex-end' },
});
