/** The Enter key sends, and the keyboard stays. */
export const envoiParEntree = (envoyer: () => void) => ({
  returnKeyType: 'send' as const,
  submitBehavior: 'submit' as const,
  onSubmitEditing: envoyer,
});
