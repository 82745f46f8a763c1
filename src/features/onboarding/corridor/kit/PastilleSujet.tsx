import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { familleV2 } from '#/design/tokens/textRoles';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

interface PastilleSujetProps {
  libelle: string;
  choisie: boolean;
  compte?: number;
  onPress: () => void;
  testID?: string;
}

const HAUTEUR = 44;
const COCHE = 15;

/** A subject to tick. It keeps its width: nothing around it moves when it is chosen. */
export function PastilleSujet({ libelle, choisie, compte, onPress, testID }: PastilleSujetProps) {
  const p = useRefonteV2();
  const encre = choisie ? p.surEncre : p.texteSecondaire;
  return (
    <Touchable
      accessibilityLabel={compte === undefined ? libelle : `${libelle}, ${compte}`}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: choisie }}
      onPress={onPress}
      style={[styles.pastille, { backgroundColor: choisie ? p.encre : p.secondaire }]}
      testID={testID}
    >
      <Icon color={encre} name="checkmark" size={COCHE} style={!choisie && styles.invisible} weight="bold" />
      <View style={[styles.contenu, !choisie && styles.centre]}>
        <View>
          {/* The heavier face sets the width in both states. */}
          <TexteV2
            aria-hidden={!choisie}
            couleur={encre}
            style={[styles.gras, !choisie && styles.invisible]}
            typo="corpsFort"
          >
            {libelle}
          </TexteV2>
          {choisie ? null : (
            <TexteV2 align="center" couleur={encre} numberOfLines={1} style={styles.leger} typo="corpsFort">
              {libelle}
            </TexteV2>
          )}
        </View>
        {compte === undefined ? null : (
          <TexteV2 couleur={choisie ? p.surEncre : p.texteTertiaire} typo="meta">
            {compte}
          </TexteV2>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pastille: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.m,
    minHeight: HAUTEUR,
    paddingHorizontal: 14,
    borderRadius: HAUTEUR / 2,
  },
  invisible: { opacity: 0 },
  contenu: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  // Over the place of the check, which it leaves when it is chosen.
  centre: { transform: [{ translateX: -(COCHE + ESPACES_V2.m) / 2 }] },
  gras: { fontFamily: familleV2('corpsSerreGras') },
  leger: { ...StyleSheet.absoluteFill },
});
