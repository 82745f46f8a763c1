import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES } from '#/design/tokens/layout';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';

interface EnTeteSectionProps {
  titre: string;
  lien?: string;
  onLien?: () => void;
  haut?: number;
}

const ZONE_DU_LIEN = { top: 12, bottom: 12, left: 8, right: 8 };

/** A section's title in the earlier look. */
export function EnTeteSection({ titre, lien, onLien, haut = 26 }: EnTeteSectionProps) {
  const { texteSecondaire } = useRefonte();
  return (
    <View style={[styles.ligne, { marginTop: haut }]}>
      <TexteR accessibilityRole="header" typo="titreSection">
        {titre}
      </TexteR>
      {lien && onLien ? (
        <Touchable accessibilityRole="link" hitSlop={ZONE_DU_LIEN} onPress={() => onLien()}>
          <TexteR couleur={texteSecondaire} typo="lienSection">
            {lien}
          </TexteR>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginBottom: ESPACES.l,
    marginHorizontal: ESPACES.margeEtroite,
  },
});
