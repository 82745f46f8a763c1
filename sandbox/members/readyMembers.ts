/** Members to sign in with, for a person who tries the app and for the browser tests. */
export const READY_MEMBERS = {
  /** Has bets in play, won and lost ones, friends and money. */
  ready: { username: 'noor', email: 'noor@zebrolan.example', password: 'Miser2000' },
  /** A friend of the first, to try chats and calls with from a second window. */
  friend: { username: 'malo', email: 'malo@zebrolan.example', password: 'Miser2000' },
  /** Asks for a code of the authenticator app: the mail page shows it, `totp(secret)` computes it. */
  twoFactor: {
    username: 'karim_b',
    email: 'karim@zebrolan.example',
    password: 'Miser2000',
    secret: 'JBSWY3DPEHPK3PXPJBSWY3DPEHPK3PXP',
    backupCodes: ['A1B2C3D4', 'E5F6A7B8', 'C9D0E1F2', '12AB34CD', '56EF78AB', '90CD12EF', 'AA11BB22', 'CC33DD44'],
  },
  blocked: { username: 'ulysse', email: 'ulysse@zebrolan.example', password: 'Miser2000' },
} as const;
