import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { ChampV2, type ChampV2Props } from '#/ui/controls/ChampV2';
import { TexteV2 } from '#/ui/text/TexteV2';

interface ChampCreationProps extends ChampV2Props {
  libelle: string;
  compteur?: string;
}

export function ChampCreation({ libelle, compteur, ...field }: ChampCreationProps) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={styles.group}>
      <View style={styles.line}>
        <TexteV2 couleur={texteTertiaire} numberOfLines={2} style={styles.label} typo="libelle">
          {libelle}
        </TexteV2>
        {compteur ? (
          <TexteV2 couleur={texteTertiaire} typo="meta">
            {compteur}
          </TexteV2>
        ) : null}
      </View>
      <ChampV2 accessibilityLabel={libelle} {...field} />
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: ESPACES_V2.s, marginTop: ESPACES_V2.xl },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.m, marginHorizontal: ESPACES_V2.xs },
  label: { flex: 1 },
});
