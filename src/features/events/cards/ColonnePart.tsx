import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import type { TintValue } from '#/design/color/outcomeInks';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { TraitRepartition } from './TraitRepartition';

interface ColonnePartProps {
  /** In percent. */
  part?: number | null;
  /** Whose share it is, or why there is none. */
  libelle?: string | null;
  trait?: boolean;
  couleur?: TintValue | null;
}

/** A share at the end of a row. */
export function ColonnePart({ part, libelle, trait = true, couleur }: ColonnePartProps) {
  const { texteTertiaire } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const connue = part !== null && part !== undefined;
  const textes = (
    <>
      {connue ? <TexteV2 typo="issueGras">{formatPct(part)}</TexteV2> : null}
      {libelle ? (
        <TexteV2
          align={tresGrand ? 'left' : 'right'}
          couleur={texteTertiaire}
          numberOfLines={tresGrand ? undefined : 2}
          typo="petit"
        >
          {libelle}
        </TexteV2>
      ) : null}
    </>
  );
  return (
    <View style={tresGrand ? styles.large : styles.colonne}>
      {tresGrand ? <View style={styles.ligne}>{textes}</View> : textes}
      {trait && connue ? <TraitRepartition couleur={couleur} enTete={part} style={styles.trait} /> : null}
    </View>
  );
}

const LARGEUR = 64;

const styles = StyleSheet.create({
  colonne: { width: LARGEUR, alignItems: 'flex-end', gap: ESPACES_V2.xs },
  large: { minWidth: LARGEUR, alignItems: 'flex-start', gap: ESPACES_V2.micro },
  ligne: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: ESPACES_V2.s },
  trait: { marginTop: ESPACES_V2.xs },
});
