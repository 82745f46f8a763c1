import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';

const COTE = 40;

/** The picture of a league. */
export function EmojiLigue({ emoji }: { emoji?: string | null }) {
  const p = useRefonteV2();
  return (
    <View aria-hidden style={[styles.tuile, { backgroundColor: p.carte }]}>
      {emoji ? (
        <TexteV2 typo="titreSection">{emoji}</TexteV2>
      ) : (
        <Icon color={p.texteSecondaire} name="people" size={18} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tuile: {
    width: COTE,
    height: COTE,
    borderRadius: RAYONS_V2.bouton,
    borderCurve: 'continuous',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
