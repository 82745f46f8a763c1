export const REACTION_COEUR = '\u2764\uFE0F';

export const REACTIONS_RAPIDES: readonly string[] = ['🔥', '😂', '💪', '💀', '👎', REACTION_COEUR];

/** What a comment's row shows with its own controls. Older hearts were stored without their variation selector. */
export const REACTIONS_DE_LA_RANGEE_DE_COMMENTAIRE: ReadonlySet<string> = new Set([REACTION_COEUR, '\u2764', '👎']);

export const EMOJIS_DE_LIGUE_PROPOSES: readonly string[] = ['🦁', '⚽', '🏆', '🔥', '🎯', '👑'];
