export const TOTAL_ETAPES = 5;

export const NUMERO_ETAPE = { chargement: null, intro: 1, scan: 2, verification: 3, codes: 4, fin: 5 } as const;

export type Etape = keyof typeof NUMERO_ETAPE;

export const TITRES_DES_ETAPES = {
  intro: 'twoFactor.secureYourAccount',
  scan: 'twoFactor.scanQRCode',
  verification: 'twoFactor.enterCode',
  codes: 'twoFactor.saveBackupCodes',
  fin: 'twoFactor.setupComplete',
} as const satisfies Record<Exclude<Etape, 'chargement'>, string>;

export type EtapeNumerotee = keyof typeof TITRES_DES_ETAPES;

export function etapePrecedente(etape: Etape): EtapeNumerotee | null {
  if (etape === 'verification') return 'scan';
  return etape === 'scan' ? 'intro' : null;
}

/** Two-factor is on by then: there is nothing left to go back to. */
export const sansRetour = (etape: Etape) => etape === 'codes' || etape === 'fin';
