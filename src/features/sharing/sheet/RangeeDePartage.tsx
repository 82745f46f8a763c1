import { StyleSheet } from 'react-native';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useColors } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { letters } from '#/features/sharing/cards/cardLetters';
import { Icon } from '#/ui/icon/Icon';
import { LoadingDots } from '#/ui/legacy/LoadingDots';
import { PastilleIcone } from '#/ui/motion/PastilleIcone';
import { Text } from '#/ui/text/Text';
import { Touchable } from '#/ui/touch/Touchable';

/** The inner margin and the gap of the bubble that holds the rows. */
export const BULLE_MARGE = 4;

interface RangeeDePartageProps {
  icone: string;
  libelle: string;
  onPress: () => void;
  chargement?: boolean | undefined;
  /** The fill behind the icon. */
  aplat: string;
  testID?: string;
}

export function RangeeDePartage({ icone, libelle, onPress, chargement = false, aplat, testID }: RangeeDePartageProps) {
  const { text } = useColors();
  return (
    <Touchable
      accessibilityLabel={libelle}
      accessibilityState={{ disabled: chargement }}
      disabled={chargement}
      onPress={onPress}
      style={styles.rangee}
      testID={testID}
    >
      <PastilleIcone fill={aplat} name={icone} size={36} style={styles.pastille} />
      <Text numberOfLines={1} style={styles.libelle}>
        {libelle}
      </Text>
      {chargement ? <LoadingDots size="small" /> : <Icon color={text.tertiary} name="chevron-forward" size={17} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rangee: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    height: 52,
    paddingHorizontal: spacing.sm,
    borderRadius: radiusV2.group - BULLE_MARGE,
  },
  pastille: { borderRadius: radiusV2.pill },
  libelle: { ...letters('semiBold', 14), lineHeight: 18, flex: 1 },
});
