import type { StyleProp, TextStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  erreur: string | null;
  /** What is still missing, while nothing has gone wrong. */
  conseil?: string | null;
  testID: string;
  style?: StyleProp<TextStyle>;
}

/** What went wrong, said aloud as soon as it shows. */
export function LigneErreur({ erreur, conseil, testID, style }: Props) {
  const p = useRefonteV2();
  const texte = erreur ?? conseil;
  if (!texte) return null;
  const couleur = erreur ? p.erreur : p.texteSecondaire;
  return (
    <TexteV2 accessibilityLiveRegion="polite" couleur={couleur} style={style} testID={testID} typo="meta">
      {texte}
    </TexteV2>
  );
}
