import { type ReactNode, use } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import type { ObsidianPalette } from '#/design/palette/obsidian';
import { radiusV2 } from '#/design/palette/radiusV2';
import { useV2Palette } from '#/design/theme/useTheme';
import { fontFamily } from '#/design/tokens/fonts';
import { spacing } from '#/design/tokens/spacing';
import { Text } from '#/ui/text/Text';
import { Pressable } from '#/ui/touch/Pressable';
import { useRetourAppui } from '#/ui/touch/pressFeedback';
import { delaiDuRetour } from '#/ui/touch/pressPlatform';
import { ContexteDeDefilement } from '#/ui/touch/scrollArea';

interface Look {
  fond?: string;
  encre: string;
}

const VARIANTS = {
  primary: ({ accent }: ObsidianPalette): Look => ({ fond: accent.fill, encre: accent.onFill }),
  secondary: ({ surface, text }: ObsidianPalette): Look => ({ fond: surface, encre: text.primary }),
  danger: ({ surface, semantic }: ObsidianPalette): Look => ({ fond: surface, encre: semantic.lossText }),
  outline: ({ surfacePressed, accent }: ObsidianPalette): Look => ({ fond: surfacePressed, encre: accent.text }),
  ghost: ({ text }: ObsidianPalette): Look => ({ encre: text.tertiary }),
};

/** The light ones fade while they can't be pressed, the filled ones go grey. */
const LEGERS: ReadonlySet<string> = new Set(['outline', 'ghost']);

const SIZES = {
  sm: { height: 36, paddingHorizontal: spacing.md, fontSize: 12 },
  md: { height: 48, paddingHorizontal: spacing.lg, fontSize: 14 },
  lg: { height: 56, paddingHorizontal: spacing.xl, fontSize: 16 },
};

interface ButtonProps {
  title: string;
  onPress: () => void;
  variant?: keyof typeof VARIANTS;
  size?: keyof typeof SIZES;
  disabled?: boolean;
  loading?: boolean;
  fullWidth?: boolean;
  /** Before the title. */
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
  scale?: keyof typeof motion.scale;
  /** Has no effect: what happened decides whether the phone vibrates, not the touch. */
  haptic?: string;
  testID?: string;
}

const PressableAnime = Animated.createAnimatedComponent(Pressable);

export function Button({
  title,
  onPress,
  variant = 'primary',
  size = 'md',
  disabled = false,
  loading = false,
  fullWidth = false,
  icon,
  style,
  scale = 'standard',
  testID,
}: ButtonProps) {
  const palette = useV2Palette();
  const { t } = useTranslation();
  const zone = use(ContexteDeDefilement);
  const leger = LEGERS.has(variant);
  const retour = useRetourAppui({
    echelle: motion.scale[scale],
    opacite: leger ? 0.7 : 0.8,
    delai: (event) => delaiDuRetour(zone, event),
  });
  const { fond, encre } = VARIANTS[variant](palette);
  const { fontSize, ...mesures } = SIZES[size];
  const occupe = disabled || loading;
  const grise = occupe && !leger;
  // An animated opacity would win over the one that the caller gives.
  const gardeSonOpacite = typeof StyleSheet.flatten(style)?.opacity === 'number';

  const press = () => {
    retour.relacher();
    retour.marquerAppuiBref();
    onPress();
  };

  return (
    <PressableAnime
      accessibilityLabel={title}
      accessibilityRole="button"
      accessibilityState={{ disabled: occupe }}
      aria-busy={loading}
      disabled={occupe}
      onPress={press}
      onPressIn={retour.enfoncer}
      onPressOut={retour.relacher}
      style={[!gardeSonOpacite && retour.styleOpacite, fullWidth && styles.large, retour.styleEchelle, style]}
      testID={testID}
      unstable_pressDelay={0}
    >
      <View
        style={[
          styles.corps,
          mesures,
          { backgroundColor: grise ? palette.surfacePressed : fond },
          occupe && leger && styles.attenue,
        ]}
      >
        {loading ? (
          <ActivityIndicator
            accessibilityLabel={t('common.loading')}
            // The ink of a filled button is lost on the grey.
            color={grise ? palette.text.tertiary : encre}
            size="small"
          />
        ) : (
          <>
            {icon}
            <Text
              color={disabled ? palette.text.tertiary : encre}
              numberOfLines={1}
              style={[styles.titre, { fontSize }, Boolean(icon) && styles.apresIcone]}
              variant="button"
            >
              {title}
            </Text>
          </>
        )}
      </View>
    </PressableAnime>
  );
}

export default Button;

const styles = StyleSheet.create({
  large: { width: '100%' },
  corps: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radiusV2.action,
    borderCurve: 'continuous',
  },
  attenue: { opacity: 0.5 },
  titre: { flexShrink: 1, fontFamily: fontFamily.semiBold, lineHeight: 21 },
  apresIcone: { marginLeft: spacing.sm },
});
