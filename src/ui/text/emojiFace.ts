/** For a text of emojis alone. The phone draws them in colour by itself. */
export const EMOJI_FACE: { fontFamily?: string } = {};
