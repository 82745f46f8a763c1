/** Notches of the gauge that stands above the corridor's screens. */
export const ONBOARDING_GAUGE_TOTAL = 6;

export const ONBOARDING_STEP = { interests: 1, zarnel: 2, signup: 3, username: 4, balance: 5, firstBet: 6 } as const;

/** In whole ZUV. Shown when neither the route nor the member says what the account starts with. */
export const DEFAULT_STARTING_BALANCE_ZUV = 5000;
