import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { TexteV2 } from '#/ui/text/TexteV2';

interface Props {
  phrase: string;
  testID: string;
  children?: ReactNode;
}

/** Takes the place of the input bar, and says why. */
export function BarreDuBas({ phrase, testID, children }: Props) {
  const p = useRefonteV2();
  return (
    <View style={[styles.barre, { backgroundColor: p.page }, filet(p.filet, 'haut')]} testID={testID}>
      <TexteV2 align="center" couleur={p.texteSecondaire} typo="meta">
        {phrase}
      </TexteV2>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  barre: {
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    minHeight: MESURES_V2.cible + 2 * ESPACES_V2.m,
    paddingVertical: ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.marge,
  },
});
