const DEMANDES = [/[a-z]/, /[A-Z]/, /[0-9]/];

/** What the server asks of a new password; "settings.passwordMenu.rule" says it to the member. */
export const motDePasseConforme = (texte: string) =>
  texte.length >= 8 && texte.length <= 100 && DEMANDES.every((demande) => demande.test(texte));

/** The text for a new password that can't be sent yet. */
export function erreurNouveauMotDePasse(nouveau: string, confirmation: string) {
  if (!motDePasseConforme(nouveau)) return 'settings.passwordMenu.errorRule';
  return nouveau === confirmation ? null : 'settings.passwordMenu.errorMatch';
}
