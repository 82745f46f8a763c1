/** For a text of emojis alone. Some systems would take the outlines that their text faces have for the older ones. */
export const EMOJI_FACE = { fontFamily: '"Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji"' };
