/**
 * Deposits, withdrawals and purchases have no request yet: their screens announce a success that moved nothing.
 * Keep this off until they have one.
 */
export const WALLET_CASHFLOW_ENABLED: boolean = false;
