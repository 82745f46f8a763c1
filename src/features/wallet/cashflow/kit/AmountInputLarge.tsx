import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, TextInput, type TextInputInstance, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useTypedDigits } from '#/core/money/typedAmount';
import { motion } from '#/design/motion/motion';
import { useObsidienne, useV2Palette } from '#/design/theme/useTheme';
import { showKeyboard } from '#/ui/controls/showKeyboard';
import { Touchable } from '#/ui/touch/Touchable';
import { panel } from './panel';
import { Figure, Prose } from './RoleText';

interface AmountInputLargeProps {
  /** Digits, in whole ZUV. */
  value: string;
  onChangeValue: (text: string) => void;
  label: string;
  currency?: string;
  maxAmount?: number;
  onMax?: () => void;
  maxLabel?: string;
  placeholder?: string;
  mention?: ReactNode;
  equivalence?: string;
  /** Has no effect. */
  hapticOnChange?: boolean;
}

function BlinkingBar({ blinks }: { blinks: boolean }) {
  const { accent } = useV2Palette();
  const opacity = useSharedValue(1);
  useEffect(() => {
    if (!blinks) return;
    opacity.set(withRepeat(withTiming(0, { duration: motion.duration.slow }), -1, true));
    return () => {
      cancelAnimation(opacity);
      opacity.set(1);
    };
  }, [blinks, opacity]);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.bar, { backgroundColor: accent.fill }, fade]} />;
}

export function AmountInputLarge({
  value,
  onChangeValue,
  label,
  currency = 'ZUV',
  maxAmount = 0,
  onMax,
  maxLabel = 'Max',
  placeholder = '0',
  mention,
  equivalence,
}: AmountInputLargeProps) {
  const { v2, type } = useObsidienne();
  const field = useRef<TextInputInstance>(null);
  const [isFocused, setFocused] = useState(false);
  const typed = useTypedDigits(value, onChangeValue);

  return (
    <Pressable
      accessible={false}
      onPress={() => showKeyboard(field.current)}
      style={[panel.card, styles.card, { backgroundColor: v2.surface }]}
      tabIndex={-1}
    >
      <View style={[panel.between, styles.header]}>
        <Prose ink="tertiary" style={panel.shrinks} typo="label">
          {label}
        </Prose>
        {onMax && maxAmount > 0 ? (
          <Touchable hitSlop={2} onPress={() => onMax()} style={[styles.max, panel.centred]} testID="flux-max">
            <Prose color={v2.accent.text} typo="rowTitle">
              {maxLabel}
            </Prose>
          </Touchable>
        ) : null}
      </View>
      <View style={panel.row}>
        {/* A field doesn't take the width of its text everywhere: an unseen copy gives it. */}
        <View style={[styles.digits, panel.shrinks]}>
          <Figure aria-hidden scalable={false} style={styles.unseen} typo="balanceHero">
            {typed.value || placeholder}
          </Figure>
          <TextInput
            accessibilityLabel={label}
            allowFontScaling={false}
            keyboardType="decimal-pad"
            maxLength={12}
            onBlur={() => setFocused(false)}
            onChangeText={typed.onChangeText}
            onFocus={() => setFocused(true)}
            placeholder={placeholder}
            placeholderTextColor={v2.text.tertiary}
            ref={field}
            style={[type.mono.balanceHero, styles.field, { color: v2.text.primary }]}
            testID="flux-montant"
            value={typed.value}
          />
        </View>
        {isFocused ? <BlinkingBar blinks={value === '' || value === '0'} /> : null}
        <Prose ink="secondary" style={styles.unit} typo="heroCardTitle">
          {currency}
        </Prose>
      </View>
      {mention || equivalence ? (
        <View style={[panel.between, styles.foot]}>
          {mention}
          {equivalence ? (
            <Figure color={v2.accent.text} typo="rowValue">
              {equivalence}
            </Figure>
          ) : null}
        </View>
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingTop: 4, paddingBottom: 14 },
  header: { minHeight: 44 },
  max: { height: 44, minWidth: 44 },
  digits: { height: 52, justifyContent: 'center' },
  unseen: { opacity: 0, paddingRight: 6 },
  field: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    padding: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  bar: { width: 2, height: 32, pointerEvents: 'none' },
  unit: { marginTop: 14 },
  foot: { flexWrap: 'wrap', rowGap: 4, marginTop: 6 },
});
