import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TexteV2 } from '#/ui/text/TexteV2';

/** The time of the message that a card stands for, and its ticks. */
export interface Horodatage {
  heure?: string;
  accuse?: ReactNode;
}

export function HeureDeCarte({
  heure,
  accuse,
  encre,
  style,
}: Horodatage & { encre: string; style?: StyleProp<ViewStyle> }) {
  if (!heure) return null;
  return (
    <View style={[styles.ligne, style]}>
      <TexteV2 couleur={encre} style={styles.heure} typo="petit">
        {heure}
      </TexteV2>
      {accuse}
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 1 },
  heure: { fontVariant: ['tabular-nums'] },
});
