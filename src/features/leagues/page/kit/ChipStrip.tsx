import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { glisserALaSouris } from '#/ui/controls/glisserALaSouris';

/** Chips that scroll sideways, and take a tap while the keyboard is open. */
export const ChipStrip = ({ children }: { children: ReactNode }) => (
  <ScrollView
    contentContainerStyle={styles.chips}
    horizontal
    keyboardShouldPersistTaps="handled"
    ref={glisserALaSouris}
    showsHorizontalScrollIndicator={false}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  chips: { gap: ESPACES_V2.m, paddingHorizontal: MESURES_V2.marge, paddingVertical: ESPACES_V2.xs },
});
