import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/** A quiet line under a title or a card. */
export const RaceNote = ({ children, testID }: { children: string; testID?: string }) => (
  <TexteV2 couleur={useRefonteV2().texteTertiaire} style={styles.note} testID={testID} typo="meta">
    {children}
  </TexteV2>
);

const styles = StyleSheet.create({ note: { marginHorizontal: MESURES_V2.marge } });
