import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RETRAIT } from '#/features/betting/steps/blocks/retrait';
import { TexteV2 } from '#/ui/text/TexteV2';

interface RemarqueProps {
  texte: string | null | undefined;
  /** An error is announced to screen readers. */
  erreur?: boolean;
  centree?: boolean;
  testID?: string;
}

/** A small line under a control; nothing without a text. */
export function Remarque({ texte, erreur = false, centree = false, testID }: RemarqueProps) {
  const p = useRefonteV2();
  if (!texte) return null;
  return (
    <TexteV2
      accessibilityLiveRegion={erreur ? 'polite' : undefined}
      align={centree ? 'center' : undefined}
      couleur={erreur ? p.erreur : p.texteTertiaire}
      style={styles.remarque}
      testID={testID}
      typo="meta"
    >
      {texte}
    </TexteV2>
  );
}

const styles = StyleSheet.create({ remarque: { marginHorizontal: RETRAIT } });
