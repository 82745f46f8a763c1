/** The photo at the top of an event's page, and what remains of it under the status bar. */
export const HEROS_V2 = { plein: 200, compact: 56, bouton: 40 };
