// In a browser, a picture that stands on a page several times can stay hidden behind its own fade.
export const FONDU_MS = 0;
