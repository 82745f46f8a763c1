import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Appui } from './Appui';

const ZONE = { top: 12, bottom: 12, left: 8, right: 8 };

/** A quiet word under a text. */
export function LienDeCarte({ libelle, onPress, testID }: { libelle: string; onPress: () => void; testID?: string }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <Appui hitSlop={ZONE} libelle={libelle} onPress={onPress} style={styles.lien} testID={testID}>
      <TexteV2 couleur={texteTertiaire} typo="metaFort">
        {libelle}
      </TexteV2>
    </Appui>
  );
}

const styles = StyleSheet.create({ lien: { alignSelf: 'flex-start', paddingVertical: ESPACES_V2.xs } });
