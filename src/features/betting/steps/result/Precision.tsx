import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { TexteV2 } from '#/ui/text/TexteV2';

interface PrecisionProps {
  texte: string;
  /** The screen reader has heard it already. */
  cachee?: boolean;
}

/** A small remark under what it is about. */
export function Precision({ texte, cachee = false }: PrecisionProps) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <TexteV2 aria-hidden={cachee || undefined} couleur={texteTertiaire} style={styles.precision} typo="petit">
      {texte}
    </TexteV2>
  );
}

const styles = StyleSheet.create({ precision: { textAlign: 'center' } });
