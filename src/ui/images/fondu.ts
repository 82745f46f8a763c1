/** How long a picture takes to show over its placeholder. */
export const FONDU_MS = 80;
