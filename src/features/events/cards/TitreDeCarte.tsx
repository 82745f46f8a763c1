import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { metaDeCarte } from './metaDeCarte';

interface TitreDeCarteProps {
  titre: string;
  /** A text, or a view. */
  meta?: ReactNode;
}

const LIGNES = 3;

/** The question, and the line about it. */
export function TitreDeCarte({ titre, meta }: TitreDeCarteProps) {
  const tresGrand = useTexteTresGrand();
  return (
    <View style={[styles.textes, !tresGrand && styles.enLigne]}>
      <TexteV2 numberOfLines={tresGrand ? undefined : LIGNES} typo="titreEvenement">
        {titre}
      </TexteV2>
      {metaDeCarte(meta)}
    </View>
  );
}

const styles = StyleSheet.create({ textes: { gap: ESPACES_V2.xs }, enLigne: { flex: 1 } });
