import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { ESPACES, HAUTEURS } from '#/design/tokens/layout';
import { PROFIL_VERRE, VERRE } from '#/design/tokens/surfaceColors';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';

export interface CompteurProfil {
  key: string;
  /** Null while unknown: the counter isn't drawn. */
  count: number | null;
  label: string;
  onPress?: (() => void) | undefined;
}

/** Larger letters would wrap the row and push the name out of the picture's dark band. */
const LARGEST_SCALE = 1.15;

function Counter({
  id,
  count,
  label,
  onPress,
}: Pick<CompteurProfil, 'label' | 'onPress'> & { id: string; count: number }) {
  const read = { accessibilityLabel: `${count} ${label}`, style: styles.counter, testID: `profil-compteur-${id}` };
  const text = (
    <TexteR couleur={PROFIL_VERRE.compteurs} maxFontSizeMultiplier={LARGEST_SCALE} typo="compteurProfil">
      <TexteR couleur={VERRE.texte} maxFontSizeMultiplier={LARGEST_SCALE} typo="compteurProfilGras">
        {formatNombre(count)}
      </TexteR>
      {` ${label}`}
    </TexteR>
  );
  return onPress ? (
    <Touchable {...read} flat noScale onPress={() => onPress()}>
      {text}
    </Touchable>
  ) : (
    <View {...read} accessibilityRole="text" accessible>
      {text}
    </View>
  );
}

export const PosterCounters = ({ compteurs }: { compteurs: readonly CompteurProfil[] }) => (
  <View style={styles.row}>
    {compteurs.map(({ key, count, label, onPress }) =>
      count === null ? null : <Counter count={count} id={key} key={key} label={label} onPress={onPress} />,
    )}
  </View>
);

const styles = StyleSheet.create({
  // Its place stays while nothing is known: the name above doesn't move when the figures come.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: ESPACES.l,
    minHeight: HAUTEURS.cible,
    marginTop: ESPACES.xs,
  },
  counter: { minHeight: HAUTEURS.cible, justifyContent: 'center' },
});
