import type { BubbleSegment, EmojiOnlyPayload } from './chatListItem';

const MOST_LARGE_EMOJIS = 3;

const FLAG = String.raw`[\u{1F1E6}-\u{1F1FF}]{2}`;
const KEYCAP = String.raw`[#*0-9]\uFE0F?\u20E3`;
// ©, ® and ™ are signs of a text, unless they ask to be drawn as pictures.
const PICTURE = String.raw`(?![\u00A9\u00AE\u2122](?!\uFE0F))\p{Extended_Pictographic}`;
const VARIED = String.raw`${PICTURE}[\uFE0F\u{1F3FB}-\u{1F3FF}\u{E0020}-\u{E007F}]*`;
const EMOJI = String.raw`(?:${FLAG}|${KEYCAP}|${VARIED}(?:\u200D${VARIED})*)`;

const EACH_EMOJI = new RegExp(EMOJI, 'gu');
const EMOJI_RUN = new RegExp(`(${EMOJI}+)`, 'u');

/** The whole text, in runs with and without emojis. */
export const segmentEmojiText = (text: string): BubbleSegment[] =>
  text.split(EMOJI_RUN).flatMap((value, place) => (value ? { type: place % 2 ? 'emoji' : 'text', value } : []));

/** Null unless the message is a few emojis and nothing else. */
export function parseEmojiOnlyMessage(content: string): EmojiOnlyPayload | null {
  const emojis = content.match(EACH_EMOJI);
  if (!emojis || emojis.length > MOST_LARGE_EMOJIS) return null;
  return content.replace(EACH_EMOJI, '').trim() ? null : { emojis };
}
