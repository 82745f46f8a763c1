import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Path, Pattern, Rect } from 'react-native-svg';
import { motion } from '#/design/motion/motion';
import { obsidienneDark, obsidienneLight } from '#/design/palette/obsidian';
import { isDsV2Enabled } from '#/design/palette/separators';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useTheme } from '#/design/theme/useTheme';
import { DOODLE_DANS_LA_CONVERSATION } from '#/features/chat/bubbles/bubbleTokens';
import { useConversationV2 } from '#/features/chat/bubbles/ConversationV2';
import { opaciteDoodle, PATTERNS, TILE } from './patterns';

/** Continues the wallpaper under the system's bar. */
export const WASH_BOTTOM_TONE = { dark: obsidienneDark.canvas, light: obsidienneLight.canvas };

const INKS = {
  dark: { doodle: '#FFFFFF', pattern: 'rgba(255, 255, 255, 0.07)' },
  light: { doodle: '#000000', pattern: 'rgba(0, 0, 0, 0.05)' },
};

/** In a small box, the wallpaper as it lies behind the messages would look blank. */
const SAMPLE_OPACITY = 0.3;
const SAMPLE_RECT = { width: '250%', height: '250%', transform: 'scale(0.4)', opacity: SAMPLE_OPACITY };

function Drawing({ pattern, isDark, isSample }: { pattern: string; isDark: boolean; isSample: boolean }) {
  const inks = INKS[isDark ? 'dark' : 'light'];
  if (pattern === 'doodle') {
    return (
      <Image
        accessibilityLabel=""
        cachePolicy="memory-disk"
        contentFit="cover"
        priority="low"
        source={require('#assets/chat/chat-wallpaper-emoji.png')}
        style={isSample ? styles.doodleSample : [styles.fill, { opacity: opaciteDoodle(isDsV2Enabled(), isDark) }]}
        tintColor={inks.doodle}
        transition={motion.duration.fast}
      />
    );
  }
  const drawn = PATTERNS.get(pattern);
  if (!drawn) return null;
  const id = `zuv-wallpaper-${pattern}${isSample ? '-sample' : ''}`;
  const ink = isSample ? inks.doodle : inks.pattern;
  const paint = drawn.stroke ? { fill: 'none', stroke: ink, strokeWidth: drawn.stroke } : { fill: ink };
  return (
    <Svg height="100%" width="100%">
      <Defs>
        <Pattern height={TILE} id={id} patternUnits="userSpaceOnUse" width={TILE}>
          <Path {...paint} d={drawn.path} strokeLinecap="round" />
        </Pattern>
      </Defs>
      <Rect fill={`url(#${id})`} height="100%" width="100%" {...(isSample && SAMPLE_RECT)} />
    </Svg>
  );
}

interface ChatWallpaperProps {
  pattern?: string | undefined;
  /** To choose from: bolder, and on its parent's colour. */
  isSample?: boolean;
}

/** Behind a chat's messages. It fills its parent. */
export const ChatWallpaper = memo(function ChatWallpaper({ pattern = 'doodle', isSample = false }: ChatWallpaperProps) {
  const { colors, isDark } = useTheme();
  const { fondConversation } = useRefonteV2();
  const redesigned = useConversationV2();
  const backgroundColor = redesigned ? fondConversation : colors.brand.chatTint;
  return (
    <View aria-hidden style={[styles.wallpaper, !isSample && { backgroundColor }]}>
      {redesigned && !DOODLE_DANS_LA_CONVERSATION ? null : (
        <Drawing isDark={isDark} isSample={isSample} pattern={pattern} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  wallpaper: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  fill: { flex: 1 },
  doodleSample: { width: '300%', height: '300%', opacity: SAMPLE_OPACITY },
});
