import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface TitreDeCarteProps {
  titre: string;
  /** A text, or runs of text. */
  meta?: ReactNode;
}

const LIGNES = { titre: 3, meta: 2 };

/** The question, and the line about it. */
export function TitreDeCarte({ titre, meta }: TitreDeCarteProps) {
  const { texteTertiaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  return (
    <View style={[styles.textes, !tresGrand && styles.enLigne]}>
      <TexteV2 numberOfLines={tresGrand ? undefined : LIGNES.titre} typo="titreEvenement">
        {titre}
      </TexteV2>
      {meta ? (
        <TexteV2 couleur={texteTertiaire} numberOfLines={tresGrand ? undefined : LIGNES.meta} typo="meta">
          {meta}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ textes: { gap: ESPACES_V2.xs }, enLigne: { flex: 1 } });
