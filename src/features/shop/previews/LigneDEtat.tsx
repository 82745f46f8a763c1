import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';
import type { RoleV2 } from '#/design/tokens/textRoles';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

interface LigneDEtatProps {
  texte?: string;
  couleur?: string;
  icone?: string;
  /** The state is about to change: something turns in the icon's place. */
  enCours?: boolean;
  /** As high as the featured card's button, not as a small one. */
  grande?: boolean;
  typo?: RoleV2;
  testID?: string;
}

/** Stands where a card has no button, at that button's height. */
export function LigneDEtat({
  texte,
  couleur,
  icone,
  enCours = false,
  grande = false,
  typo = grande ? 'corpsFort' : 'corpsSerreFort',
  testID,
}: LigneDEtatProps) {
  const cote = grande ? 16 : 15;
  return (
    <View
      style={[styles.ligne, { minHeight: grande ? HAUTEURS_V2.boutonFeuille : HAUTEURS_V2.boutonPetit }]}
      testID={testID}
    >
      {enCours ? <ActivityIndicator color={couleur} size={cote} /> : null}
      {icone && !enCours ? <Icon color={couleur} name={icone} size={cote} /> : null}
      {texte ? (
        <TexteV2 couleur={couleur} style={styles.texte} typo={typo}>
          {texte}
        </TexteV2>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  ligne: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: ESPACES_V2.s },
  texte: { flexShrink: 1 },
});
