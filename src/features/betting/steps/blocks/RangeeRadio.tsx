import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { RadioDessinee } from '#/ui/controls/RadioDessinee';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface RangeeRadioProps {
  libelle: string;
  description?: string | undefined;
  /** Before the label, such as the emoji of a league. */
  gauche?: ReactNode;
  choisie: boolean;
  onPress: () => void;
  /** The first of its group has no line above it. */
  premiere?: boolean;
}

export function RangeeRadio({ libelle, description, gauche, choisie, onPress, premiere = false }: RangeeRadioProps) {
  const p = useRefonteV2();
  return (
    <Touchable
      accessibilityLabel={[libelle, description].filter(Boolean).join(', ')}
      accessibilityRole="radio"
      accessibilityState={{ checked: choisie, selected: choisie }}
      onPress={() => onPress()}
      scale="subtle"
      style={[styles.rangee, !premiere && filet(p.filet, 'haut')]}
    >
      {gauche}
      <View style={styles.textes}>
        <TexteV2 numberOfLines={2} typo="corpsFort">
          {libelle}
        </TexteV2>
        {description ? (
          <TexteV2 couleur={p.texteSecondaire} typo="corpsSerre">
            {description}
          </TexteV2>
        ) : null}
      </View>
      <RadioDessinee choisie={choisie} />
    </Touchable>
  );
}

const { ecart, rembourrageH, rembourrageV } = COMPOSANTS_V2.rangee;

const styles = StyleSheet.create({
  rangee: {
    minHeight: HAUTEURS_V2.rangee,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ecart,
    paddingHorizontal: rembourrageH,
    paddingVertical: rembourrageV,
  },
  textes: { flex: 1, gap: ESPACES_V2.micro },
});
