const ADRESSE = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/** Whether a code could be sent there. The blanks around it don't count: every request sends it trimmed. */
export const estAdresseEmail = (texte: string) => ADRESSE.test(texte.trim());

/** What a field for an address asks of the keyboard. */
export const saisieEmail = {
  autoCapitalize: 'none',
  autoComplete: 'email',
  autoCorrect: false,
  inputMode: 'email',
  keyboardType: 'email-address',
  textContentType: 'emailAddress',
} as const;
