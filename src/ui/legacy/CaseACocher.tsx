import { StyleSheet, View } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { borderRadius } from '#/design/tokens/spacing';
import { Icon } from '#/ui/icon/Icon';

/** The picture of a checkbox. What it stands for, the row around it says. */
export function CaseACocher({ coche, taille = 22 }: { coche: boolean; taille?: number }) {
  const { brand, role, text } = useColors();
  const couleurs = coche
    ? { borderColor: brand.accent, backgroundColor: brand.accent }
    : { borderColor: text.secondary };
  return (
    <View
      aria-hidden
      style={[styles.boite, { width: taille, height: taille }, couleurs]}
      testID={coche ? 'case-cochee' : 'case-vide'}
    >
      {coche ? (
        <Icon color={role.onAccentFill} name="checkmark" size={Math.round(taille * 0.64)} weight="bold" />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  boite: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: borderRadius.sm,
    borderCurve: 'continuous',
  },
});
