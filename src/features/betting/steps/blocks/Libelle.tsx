import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { RETRAIT } from './retrait';

interface LibelleProps {
  texte: string;
  /** At the other end of the line. */
  droite?: ReactNode;
}

/** Names a section of a sheet. */
export function Libelle({ texte, droite }: LibelleProps) {
  const { texteSecondaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  return (
    <View style={[styles.ligne, tresGrand && styles.passeALaLigne]}>
      <TexteV2 accessibilityRole="header" couleur={texteSecondaire} style={styles.texte} typo="corpsSerreGras">
        {texte}
      </TexteV2>
      {droite}
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.ml,
    marginHorizontal: RETRAIT,
  },
  passeALaLigne: { flexWrap: 'wrap' },
  texte: { flexShrink: 1 },
});
