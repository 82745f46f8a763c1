import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES } from '#/design/tokens/layout';
import { TexteR } from '#/ui/text/TexteR';

interface Props {
  titre: string;
  /** The board that shows it. */
  planche: string;
  children: ReactNode;
}

export function Section({ titre, planche, children }: Props) {
  const { texteTertiaire } = useRefonte();
  return (
    <View style={{ marginTop: ESPACES.xxl }}>
      <View style={{ paddingHorizontal: ESPACES.marge, gap: ESPACES.micro }}>
        <TexteR accessibilityRole="header" typo="titreSection">
          {titre}
        </TexteR>
        <TexteR couleur={texteTertiaire} typo="meta">
          {planche}
        </TexteR>
      </View>
      <View style={{ marginTop: ESPACES.l, gap: ESPACES.l }}>{children}</View>
    </View>
  );
}

/** Samples without a margin of their own, one under the other. */
export const Marge = ({ children }: { children: ReactNode }) => (
  <View style={{ paddingHorizontal: ESPACES.marge, gap: ESPACES.l }}>{children}</View>
);

/** Samples side by side, on as many lines as they need. */
export const Rangee = ({ children }: { children: ReactNode }) => (
  <View
    style={{
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      gap: ESPACES.s,
      paddingHorizontal: ESPACES.marge,
    }}
  >
    {children}
  </View>
);
