import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface TitreDeSectionProps {
  texte: string;
  lien?: string | null;
  onLien?: (() => void) | null;
  lienA11y?: string;
  /** A control that belongs to the section. */
  droite?: ReactNode;
}

const ZONE_DU_LIEN = { top: 12, bottom: 12, left: 8, right: 8 };

export function TitreDeSection({ texte, lien, onLien, lienA11y, droite }: TitreDeSectionProps) {
  const { texteSecondaire } = useRefonteV2();
  return (
    <View style={[styles.ligne, droite ? styles.centree : styles.posee]}>
      <TexteV2 accessibilityRole="header" style={styles.titre} typo="titreSection">
        {texte}
      </TexteV2>
      {droite}
      {lien && onLien ? (
        <Touchable accessibilityLabel={lienA11y ?? lien} haptic="none" hitSlop={ZONE_DU_LIEN} onPress={() => onLien()}>
          <TexteV2 couleur={texteSecondaire} typo="corpsSerreFort">
            {lien}
          </TexteV2>
        </Touchable>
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
