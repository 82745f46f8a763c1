import { useEffect, useRef } from 'react';
import type { TextProps } from 'react-native';

/** The props by which a text tells how many lines it takes. */
export function useLignesDuTexte(contenu: string, tell: (lines: number) => void): TextProps {
  const mesure = useRef<{ contenu: string; lines: number } | null>(null);
  // The same words under another post, as when the server confirms one, are not laid out again.
  useEffect(() => {
    if (mesure.current?.contenu === contenu) tell(mesure.current.lines);
  }, [contenu, tell]);
  return {
    onTextLayout: ({ nativeEvent }) => {
      mesure.current = { contenu, lines: nativeEvent.lines.length };
      tell(nativeEvent.lines.length);
    },
  };
}
