import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

export const THUMBNAIL = 40;

interface UndoableRowProps {
  vignette: ReactNode;
  nom: string;
  /** How many lines the name may take, but in very large text. */
  lines: number;
  etat?: string;
  premiere: boolean;
  /** The button. */
  children: ReactNode;
  testID?: string;
  bodyTestID: string;
}

/** Somebody or something that the member keeps away, with the button that lets it back. */
export function UndoableRow({ vignette, nom, lines, etat, premiere, children, testID, bodyTestID }: UndoableRowProps) {
  const set = useRefonteV2();
  const isStacked = useTexteTresGrand();
  return (
    <View style={[styles.row, isStacked && styles.atTop, !premiere && filet(set.filet, 'haut')]} testID={testID}>
      {vignette}
      <View style={[styles.body, isStacked ? styles.atTop : styles.inLine]} testID={bodyTestID}>
        <View style={!isStacked && styles.texts}>
          <TexteV2 numberOfLines={isStacked ? undefined : lines} typo="titreCarte">
            {nom}
          </TexteV2>
          {etat ? (
            <TexteV2 couleur={set.texteTertiaire} typo="meta">
              {etat}
            </TexteV2>
          ) : null}
        </View>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    marginHorizontal: MESURES_V2.retraitTexte,
    paddingVertical: ESPACES_V2.ml,
  },
  atTop: { alignItems: 'flex-start' },
  body: { flex: 1, minWidth: 0, gap: ESPACES_V2.m },
  inLine: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, minWidth: 0 },
});
