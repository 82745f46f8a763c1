/**
 * Hands a text that changes to the screen readers that follow no live region.
 * Android and browsers follow them: there, the view that shows the text says so itself.
 */
export function useAnnonceIOS(_texte: string | null) {}
