import { REACTIONS_RAPIDES } from '#/core/messages/reactionSets';

export const EMOJIS_PARTAGE = REACTIONS_RAPIDES;

/** A skin tone or a joiner: what stands before it is only the start of a longer emoji. */
const CONTINUES_AN_EMOJI = /^(?:[\u{1F3FB}-\u{1F3FF}]|\u200D)/u;

export const composerLegende = (emoji: string | null | undefined, texte: string) =>
  `${emoji ?? ''} ${texte.trim()}`.trim();

/** Takes a caption apart again. Any emoji but the quick ones stays in the text. */
export function separerEmoji(legende: string | null | undefined): { emoji: string | null; texte: string } {
  const texte = (legende ?? '').trim();
  const emoji = EMOJIS_PARTAGE.find(
    (quick) => texte.startsWith(quick) && !CONTINUES_AN_EMOJI.test(texte.slice(quick.length)),
  );
  return emoji ? { emoji, texte: texte.slice(emoji.length).trim() } : { emoji: null, texte };
}
