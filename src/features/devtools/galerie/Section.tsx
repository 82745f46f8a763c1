/*
 * Gives the gallery samples a common frame: a title, a line on how they are built, and the content
 * below. Rang is the companion for small samples that should wrap on one or more lines.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  titre: string;
  /** How the sample is built. */
  recette: string;
  children: ReactNode;
}

export function Section({ titre, recette, children }: Props) {
  const { texteTertiaire } = useRefonteV2();
  // The gap of 12 separates the children from one another, so a section returning several elements
  // needs no margins of its own.
  return (
    <View style={{ marginTop: MESURES_V2.sections }}>
      <TexteV2 typo="titreSection" accessibilityRole="header">
        {titre}
      </TexteV2>
      <TexteV2 typo="meta" couleur={texteTertiaire} style={{ marginTop: 2 }}>
        {recette}
      </TexteV2>
      <View style={{ marginTop: 12, gap: 12 }}>{children}</View>
    </View>
  );
}

/** Samples side by side, on as many lines as they need. */
export const Rang = ({ children }: { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 }}>{children}</View>
);
