import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { OPACITE } from '#/design/tokens/layout';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';
import { flowButton } from './kit/frame';

export const ENTER_AN_AMOUNT = 'Entrez un montant';
const TOP_LEFT = { x: 0, y: 0 };
const BOTTOM_RIGHT = { x: 1, y: 1 };

interface FlowActionProps {
  /** Why there is nothing to press; it takes the place of the button. */
  obstacle: string | null;
  label: string;
  isPending: boolean;
  hasGradient?: boolean;
  onPress: () => void;
}

/** What stands at the foot of a deposit or a withdrawal. */
export function FlowAction({ obstacle, label, isPending, hasGradient = false, onPress }: FlowActionProps) {
  const { brand, issue, surfaces, text } = useColors();
  if (obstacle !== null) {
    return (
      <View style={[flowButton, { backgroundColor: surfaces.onCanvas }]} testID="flux-action">
        <Text align="center" color={text.disabled} variant="bodyLarge">
          {obstacle}
        </Text>
      </View>
    );
  }
  return (
    <Touchable
      accessibilityLabel={isPending ? 'Traitement en cours' : label}
      accessibilityState={{ disabled: isPending }}
      activeOpacity={0.8}
      disabled={isPending}
      onPress={onPress}
      style={[flowButton, styles.clipped, { backgroundColor: brand.accent }, isPending && styles.pending]}
      testID="flux-action"
    >
      {hasGradient ? (
        <LinearGradient
          colors={[brand.accent, issue.aLight]}
          end={BOTTOM_RIGHT}
          start={TOP_LEFT}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <Text adjustsFontSizeToFit color={text.inverse} numberOfLines={1} variant="buttonLarge">
        {isPending ? 'Traitement...' : label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({ clipped: { overflow: 'hidden' }, pending: { opacity: OPACITE.eteinte } });
