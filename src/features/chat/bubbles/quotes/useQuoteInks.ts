import { withAlpha } from '#/design/images/withAlpha';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useTheme } from '#/design/theme/useTheme';
import { ENCRE_BULLE_MIENNE_V2 } from '#/design/tokens/surfaceColors';
import { useConversationV2 } from '#/features/chat/bubbles/ConversationV2';

interface QuoteInks {
  /** Of the bar and the heading. */
  bar: string;
  fill: string;
  text: string;
}

const own = (fill: number, text: number): QuoteInks => ({
  bar: ENCRE_BULLE_MIENNE_V2,
  fill: withAlpha(ENCRE_BULLE_MIENNE_V2, fill),
  text: withAlpha(ENCRE_BULLE_MIENNE_V2, text),
});

/** By day the bubble is a lighter green, on which a faint text couldn't be read. */
const OWN_V2 = { dark: own(0.14, 0.75), light: own(0.1, 0.92) };

const ON_ACCENT = { bar: 'rgba(255, 255, 255, 0.95)', text: 'rgba(255, 255, 255, 0.78)' };

/** `otherwise` is the bar in another member's bubble of the earlier look, where the chat has no accent. */
export function useQuoteInks(isOwn: boolean, accentColor: string | undefined, otherwise: string): QuoteInks {
  const p = useRefonteV2();
  const { colors, paletteV2 } = useTheme();
  const { chatOwn, chatPeer } = paletteV2;
  if (useConversationV2()) {
    if (isOwn) return p.sombre ? OWN_V2.dark : OWN_V2.light;
    return { bar: p.surBulleSienne, fill: withAlpha(p.surBulleSienne, 0.1), text: p.texteSecondaire };
  }
  if (!isOwn) return { bar: accentColor ?? otherwise, fill: chatPeer.quote, text: colors.text.muted };
  return { fill: chatOwn.quote, ...(accentColor ? ON_ACCENT : { bar: chatOwn.onFill, text: chatOwn.onFillMuted }) };
}
