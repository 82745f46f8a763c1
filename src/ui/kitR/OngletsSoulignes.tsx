/*
 * Draws a bar of tabs with a line under the chosen one. OngletsSoulignes settles the layout, the
 * height and the chosen tab, and Onglet draws each of them. The parent holds the active key and
 * changes it from onChange.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { libelleCompte } from '#/ui/controls/cible';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';

interface OngletR<Cle extends string = string> {
  cle: Cle;
  libelle: string;
  /**
   * Zero is still shown; only undefined hides the count.
   */
  compte?: number | undefined;
}

interface OngletsSoulignesProps<Cle extends string> {
  onglets: readonly OngletR<Cle>[];
  /**
   * NoInfer keeps this value out of the inference of Cle: with tabs "a" and "b", passing "c" is a
   * type error instead of a third accepted key.
   */
  actif: NoInfer<Cle>;
  onChange: (cle: Cle) => void;
  /** Equal widths, or packed from the left in a bar that scrolls. */
  disposition?: 'egale' | 'gauche' | 'serree' | undefined;
}

interface OngletProps {
  onglet: OngletR;
  choisi: boolean;
  hauteur: number;
  egal: boolean;
  onPress: () => void;
}

/**
 * The count is nested in the text of the label, so both share one line and are cut short together.
 * The line below exists in every tab and only gets its colour in the chosen one. As it is placed
 * absolutely, it takes no room and choosing a tab does not shift the text.
 */
function Onglet({ onglet: { libelle, compte }, choisi, hauteur, egal, onPress }: OngletProps) {
  const set = useRefonte();
  return (
    <Touchable
      accessibilityLabel={libelleCompte(libelle, compte)}
      accessibilityRole="tab"
      accessibilityState={{ selected: choisi }}
      containerStyle={egal && styles.egal}
      noScale
      onPress={onPress}
      style={[styles.onglet, { height: hauteur }]}
    >
      <TexteR
        couleur={choisi ? set.texte : set.texteSecondaire}
        numberOfLines={1}
        typo={choisi ? 'ongletActif' : 'onglet'}
      >
        {libelle}
        {compte === undefined ? null : <TexteR couleur={set.texteTertiaire} typo="onglet">{`  ${compte}`}</TexteR>}
      </TexteR>
      <View style={[styles.trait, choisi && { backgroundColor: set.texte }]} />
    </Touchable>
  );
}

/**
 * Pressing the tab already chosen calls onChange again, so the parent must accept a repeated key.
 */
export function OngletsSoulignes<Cle extends string>({
  onglets,
  actif,
  onChange,
  disposition = 'egale',
}: OngletsSoulignesProps<Cle>) {
  const set = useRefonte();
  // Only equal tabs get a flex share, since there is no fixed width to divide inside a horizontal
  // ScrollView. The other two layouts keep the natural width of each tab and scroll.
  const egal = disposition === 'egale';
  const boutons = onglets.map((onglet) => (
    <Onglet
      choisi={onglet.cle === actif}
      egal={egal}
      hauteur={disposition === 'gauche' ? HAUTEUR_A_GAUCHE : HAUTEURS.onglet}
      key={onglet.cle}
      onglet={onglet}
      onPress={() => onChange(onglet.cle)}
    />
  ));
  return (
    <View accessibilityRole="tablist" style={[{ backgroundColor: set.page }, egal && styles.egale, filet(set.contour)]}>
      {egal ? (
        boutons
      ) : (
        <ScrollView
          contentContainerStyle={disposition === 'gauche' ? styles.gauche : styles.serree}
          horizontal
          showsHorizontalScrollIndicator={false}
        >
          {boutons}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * Height for "gauche" alone; "egale" and "serree" use HAUTEURS.onglet.
 */
const HAUTEUR_A_GAUCHE = 44;

const styles = StyleSheet.create({
  egale: { flexDirection: 'row', paddingHorizontal: ESPACES.marge },
  gauche: { gap: 20, paddingHorizontal: ESPACES.marge },
  serree: { gap: 22, paddingHorizontal: ESPACES.xl },
  egal: { flex: 1 },
  onglet: { alignItems: 'center', justifyContent: 'center' },
  trait: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 2 },
});
