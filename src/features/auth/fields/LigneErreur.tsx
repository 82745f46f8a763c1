import type { StyleProp, TextStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  erreur: string | null;
  testID: string;
  style?: StyleProp<TextStyle>;
}

/** What went wrong, said aloud as soon as it shows. */
export function LigneErreur({ erreur, testID, style }: Props) {
  const p = useRefonteV2();
  if (!erreur) return null;
  return (
    <TexteV2 accessibilityLiveRegion="polite" couleur={p.erreur} style={style} testID={testID} typo="meta">
      {erreur}
    </TexteV2>
  );
}
