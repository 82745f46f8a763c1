import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface Props {
  libelle: string;
  droite?: string | null | undefined;
  /** From screen readers, where the field says the same. */
  masquee?: boolean;
}

export function Etiquette({ libelle, droite, masquee = false }: Props) {
  const { texteTertiaire } = useRefonteV2();
  const isStacked = useTexteTresGrand();
  return (
    <View aria-hidden={masquee} style={[styles.label, !isStacked && styles.row]}>
      <TexteV2 couleur={texteTertiaire} typo="libelle">
        {libelle}
      </TexteV2>
      {droite ? (
        <TexteV2 couleur={texteTertiaire} numberOfLines={isStacked ? undefined : 1} style={styles.right} typo="meta">
          {droite}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: ESPACES_V2.s, marginHorizontal: ESPACES_V2.xs },
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: ESPACES_V2.ml },
  right: { flexShrink: 1 },
});
