import { type ReactNode, use } from 'react';
import { useTranslation } from 'react-i18next';
import type { StyleProp, ViewStyle } from 'react-native';
import { motion } from '#/design/motion/motion';
import { actionsA11y, ContexteAppuiLong } from '#/features/chat/bubbles/bubbleA11y';
import { Pressable } from '#/ui/touch/Pressable';

interface ZoneDeCarteProps {
  onPress?: () => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  opaciteAppuyee?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** A part of a card that is read as one thing and may be pressed. Held, it opens the menu of the card's message. */
export function ZoneDeCarte({ onPress, opaciteAppuyee = 0.7, style, ...props }: ZoneDeCarteProps) {
  const { t } = useTranslation();
  const onMenu = use(ContexteAppuiLong);
  return (
    <Pressable
      {...props}
      {...actionsA11y(t, { longpress: onMenu })}
      accessibilityRole={onPress ? 'button' : undefined}
      delayLongPress={motion.duration.longPress}
      onLongPress={onMenu}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && onPress && { opacity: opaciteAppuyee }]}
    />
  );
}
