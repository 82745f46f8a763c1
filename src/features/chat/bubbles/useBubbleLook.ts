import type { ViewStyle } from 'react-native';
import { basDePlaque } from '#/design/color/plates';
import { withAlpha } from '#/design/images/withAlpha';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { type ThemeState, useTheme } from '#/design/theme/useTheme';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { getSenderColor } from '#/features/chat/thread/model/senderColors';
import { BULLE_RAYON, type ChatBubbleStyles, getChatBubbleStyles } from './bubbleStyles';
import { BULLE_V2, type BubbleInks, coinsBulle, encresBulle, resolveBubbleAccent } from './bubbleTokens';
import { useConversationV2 } from './ConversationV2';

/** How the bubbles of one side are drawn. */
export interface BubbleLook extends BubbleInks {
  v2: boolean;
  isDark: boolean;
  styles: ChatBubbleStyles;
  /** The inks of a deleted message. */
  supprime: BubbleInks;
  /** Of a time that stands on the wallpaper. */
  encreDehors: string;
  /** Whether the fill is a dark one whatever the theme. */
  fondSombre: boolean;
  voile: string;
  /** With the tail, for the last bubble of a burst, and without. */
  coins: ViewStyle;
  coinsRonds: ViewStyle;
}

const rond = (borderRadius: number): ViewStyle => ({ borderRadius, borderCurve: 'continuous' });
const QUEUE = 4;
/** A thin coat of the bubble's own ink: what lies under the veil stays readable. */
const PART_DU_VOILE = 0.22;

function redesigned(p: RefonteV2Colors, isOwn: boolean) {
  const inks = encresBulle(p, isOwn);
  return {
    ...inks,
    supprime: isOwn ? inks : { ...inks, encre: p.texteSecondaire },
    encreDehors: p.texteTertiaire,
    fondSombre: isOwn,
    voile: withAlpha(inks.encre, PART_DU_VOILE),
    coins: coinsBulle(isOwn),
    coinsRonds: rond(BULLE_V2.rayon),
  };
}

function earlier({ colors, paletteV2, isDark }: ThemeState, isOwn: boolean, accentColor?: string) {
  const { fill, onFill, onFillMuted } = isOwn ? paletteV2.chatOwn : paletteV2.chatPeer;
  const accent = isOwn && accentColor ? resolveBubbleAccent(accentColor, isDark) : null;
  const { chatMuted, onPhoto } = paletteV2;
  return {
    fond: accent ?? fill,
    encre: accent ? onPhoto.text : onFill,
    encreHeure: accent ? onPhoto.textSecondary : onFillMuted,
    supprime: { fond: chatMuted.fill, encre: chatMuted.onFill, encreHeure: chatMuted.onFill },
    encreDehors: colors.text.disabled,
    fondSombre: accent !== null,
    voile: colors.role.accentTintSoft,
    coins: { ...rond(BULLE_RAYON), [isOwn ? 'borderBottomRightRadius' : 'borderBottomLeftRadius']: QUEUE },
    coinsRonds: rond(BULLE_RAYON),
  };
}

/** One object for all rows of a side, so that a recycled row hands its parts the same styles again. */
const looks = new WeakMap<ThemeState, WeakMap<RefonteV2Colors, Map<string, BubbleLook>>>();

function lookOf(theme: ThemeState, p: RefonteV2Colors, v2: boolean, isOwn: boolean, accentColor?: string) {
  const ofTheme = looks.get(theme) ?? new WeakMap<RefonteV2Colors, Map<string, BubbleLook>>();
  const kept = ofTheme.get(p) ?? new Map<string, BubbleLook>();
  const key = `${v2} ${isOwn} ${accentColor}`;
  const known = kept.get(key);
  if (known) return known;
  const { colors, isDark } = theme;
  const side = v2 ? redesigned(p, isOwn) : earlier(theme, isOwn, accentColor);
  const look: BubbleLook = { ...side, v2, isDark, styles: getChatBubbleStyles(colors, isDark) };
  looks.set(theme, ofTheme.set(p, kept.set(key, look)));
  return look;
}

export const useBubbleLook = (isOwn: boolean, accentColor?: string) =>
  lookOf(useTheme(), useRefonteV2(), useConversationV2(), isOwn, accentColor);

/** The colour of a member's name. By day it is darkened: the greens couldn't be read on white. */
export function senderInk(username: string, isDark: boolean) {
  const color = getSenderColor(username, isDark);
  return isDark ? color : basDePlaque(color);
}
