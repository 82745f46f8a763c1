import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

export const Note = ({ children }: { children: string }) => (
  <TexteV2 couleur={useRefonteV2().texteTertiaire} style={styles.note} typo="meta">
    {children}
  </TexteV2>
);

const styles = StyleSheet.create({ note: { marginHorizontal: MESURES_V2.retraitTexte, marginBottom: ESPACES_V2.ml } });
