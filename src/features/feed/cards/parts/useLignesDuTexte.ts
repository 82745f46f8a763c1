import { useEffect, useRef } from 'react';
import type { TextProps } from 'react-native';
import { LIGNES_DU_TEXTE } from '#/features/feed/cards/model/cardRules';

/** The props by which a folded text tells whether any of it is hidden. */
export function useLignesDuTexte(contenu: string, tell: (hidesText: boolean) => void): TextProps {
  const mesure = useRef<{ contenu: string; hidesText: boolean } | null>(null);
  // The same words under another post, as when the server confirms one, are not laid out again.
  useEffect(() => {
    if (mesure.current?.contenu === contenu) tell(mesure.current.hidesText);
  }, [contenu, tell]);
  return {
    onTextLayout: ({ nativeEvent: { lines } }) => {
      // Lines beyond the fold aren't counted: in the last one an ellipsis stands for them.
      const hidesText = lines.length >= LIGNES_DU_TEXTE && lines.map(({ text }) => text).join('') !== contenu;
      mesure.current = { contenu, hidesText };
      tell(hidesText);
    },
  };
}
