import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

/** Where a day begins. */
export const RepereDeJour = memo(function RepereDeJour({ jour }: { jour: string }) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <TexteV2 accessibilityRole="header" align="center" couleur={texteSecondaire} style={styles.jour} typo="metaFort">
      {jour}
    </TexteV2>
  );
});

const styles = StyleSheet.create({ jour: { marginTop: ESPACES_V2.l, marginBottom: ESPACES_V2.m } });
