/*
 * Draws a track split into equal segments, one of them chosen. The same drawing serves as tabs or
 * as a group of radio buttons, depending on choix, which changes the roles and the type but not
 * what a press does. The parent holds actif and updates it from onChange.
 */
import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import { margeTactile } from '#/ui/button/buttonLook';
import { Icon } from '#/ui/icon/Icon';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';

interface OptionDeSegment<Cle extends string = string> {
  cle: Cle;
  libelle: string;
  icone?: string | undefined;
}

interface SegmentsProps<Cle extends string> {
  options: readonly OptionDeSegment<Cle>[];
  /**
   * Checked against the keys of options without adding to them, so an unknown key is a type error.
   */
  actif: NoInfer<Cle>;
  onChange: (cle: Cle) => void;
  /** A choice to make, rather than views to switch between. */
  choix?: boolean | undefined;
  /**
   * Height of one segment. The track adds 3 of padding above and below, so the default of 30 makes
   * 36 in all.
   */
  hauteur?: number | undefined;
  accessibilityLabel?: string | undefined;
  /**
   * Also the start of each segment's own id: "vue" and the key "jour" give "vue-jour". Without it
   * the segments have none.
   */
  testID?: string | undefined;
}

export function Segments<Cle extends string>({
  options,
  actif,
  onChange,
  choix = false,
  hauteur = 30,
  accessibilityLabel,
  testID,
}: SegmentsProps<Cle>) {
  const set = useRefonte();
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={choix ? 'radiogroup' : 'tablist'}
      style={[styles.piste, { backgroundColor: set.secondaire }]}
      testID={testID}
    >
      {options.map(({ cle, libelle, icone }) => {
        // A key that matches no option leaves every segment unmarked.
        const choisi = cle === actif;
        const encre = choisi ? set.texte : set.texteSecondaire;
        // A radio tells its state as checked and a tab as selected, so the role and the state must
        // change together. The touch margin follows hauteur, which is why it is worked out here
        // and not once for the module.
        return (
          <Touchable
            accessibilityLabel={libelle}
            accessibilityRole={choix ? 'radio' : 'tab'}
            accessibilityState={choix ? { checked: choisi } : { selected: choisi }}
            containerStyle={styles.part}
            hitSlop={margeTactile(hauteur)}
            key={cle}
            noScale
            onPress={() => onChange(cle)}
            style={[
              styles.segment,
              { height: hauteur },
              choisi && { backgroundColor: set.segmentChoisi, ...contour(set.contour) },
            ]}
            testID={testID && `${testID}-${cle}`}
          >
            {icone ? <Icon color={encre} name={icone} size={15} weight="bold" /> : null}
            <TexteR couleur={encre} numberOfLines={1} style={styles.libelle} typo={typoDuSegment(choisi, choix)}>
              {libelle}
            </TexteR>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * The two uses differ only in the chosen segment; the others are set in "meta" either way.
 */
function typoDuSegment(choisi: boolean, choix: boolean) {
  if (!choisi) return 'meta';
  return choix ? 'metaGras' : 'metaFort';
}

/**
 * Each segment takes an equal share of the track, whatever its label. The label may shrink, so a
 * long one is cut within its share and leaves room for the icon.
 */
const styles = StyleSheet.create({
  piste: {
    flexDirection: 'row',
    gap: ESPACES.micro,
    padding: 3,
    borderRadius: RAYONS.controle,
    borderCurve: 'continuous',
  },
  part: { flex: 1 },
  segment: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES.s,
    borderRadius: RAYONS.pastille,
    borderCurve: 'continuous',
  },
  libelle: { flexShrink: 1 },
});
