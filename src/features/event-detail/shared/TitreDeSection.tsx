import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { LienV2 } from '#/ui/controls/LienV2';
import { TexteV2 } from '#/ui/text/TexteV2';

interface TitreDeSectionProps {
  texte: string;
  lien?: string | null;
  onLien?: (() => void) | null;
  lienA11y?: string;
  /** A control that belongs to the section. */
  droite?: ReactNode;
}

export function TitreDeSection({ texte, lien, onLien, lienA11y, droite }: TitreDeSectionProps) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View style={[styles.ligne, droite ? styles.centree : styles.posee]}>
      <TexteV2 accessibilityRole="header" style={styles.titre} typo="titreSection">
        {texte}
      </TexteV2>
      {droite}
      {lien && onLien ? (
        <LienV2 accessibilityLabel={lienA11y ?? lien} couleur={texteSecondaire} libelle={lien} onPress={onLien} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: ESPACES_V2.ml,
    rowGap: ESPACES_V2.m,
    marginHorizontal: MESURES_V2.marge,
    marginTop: MESURES_V2.sectionsDenses,
    marginBottom: ESPACES_V2.ml,
  },
  posee: { alignItems: 'baseline' },
  centree: { alignItems: 'center' },
  titre: { flexGrow: 1, flexShrink: 1 },
});
