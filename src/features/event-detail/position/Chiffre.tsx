import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface ChiffreProps {
  /** An amount as it is written, without the unit. */
  valeur: string;
  libelle: string;
  /** For the ear, where the label doesn't say it well. */
  lecture?: string;
}

export function Chiffre({ valeur, libelle, lecture }: ChiffreProps) {
  const { texteTertiaire } = useRefonteV2();
  const enPile = useTexteTresGrand();
  return (
    <View
      accessibilityLabel={`${valeur} ZUV, ${lecture ?? libelle}`}
      accessible
      style={[styles.chiffre, !enPile && styles.part]}
    >
      <TexteV2 adjustsFontSizeToFit numberOfLines={1} typo="montantCompact">
        {valeur}
      </TexteV2>
      <TexteV2 couleur={texteTertiaire} numberOfLines={2} typo="meta">
        {libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  chiffre: { gap: ESPACES_V2.micro },
  part: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
});
