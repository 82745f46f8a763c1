import { type DimensionValue, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { SOMBRE_V2 } from '#/design/tokens/colors';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { PROFIL_VERRE } from '#/design/tokens/surfaceColors';

/** `corridor`: the dark pages before the tabs, which have no shape in common. */
export type ScreenShape = 'list' | 'detail' | 'profile' | 'corridor';

interface Bloc {
  hauteur: number;
  /** Without one it fills its row. */
  largeur?: DimensionValue;
  rayon?: number;
}

const { bloc, rond } = RAYONS_V2;
const HAUTEUR_DE_RANGEE = 56;
const VIGNETTE = 40;
const ENTETE: Bloc[] = [
  { hauteur: 32, largeur: 32, rayon: rond },
  { hauteur: 18, largeur: '40%' },
];

/** What stands under the header, row by row. */
const CORPS: Record<'list' | 'detail', Bloc[][]> = {
  list: [[{ hauteur: 20, largeur: '45%' }]],
  detail: [
    [{ hauteur: 24, largeur: '80%' }],
    [{ hauteur: 16, largeur: '50%' }],
    [{ hauteur: 200, rayon: bloc }],
    [{ hauteur: 72, rayon: bloc }],
    [{ hauteur: 72, rayon: bloc }],
  ],
};

const RANGEES = [0, 1, 2, 3, 4];

function Ligne({ blocs }: { blocs: Bloc[] }) {
  const { secondaire } = useRefonteV2();
  return (
    <View style={styles.ligne}>
      {blocs.map(({ hauteur, largeur, rayon = RAYONS_V2.pastille }, place) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the shape never changes its order.
          key={place}
          style={[
            { height: hauteur, borderRadius: rayon, backgroundColor: secondaire },
            largeur === undefined ? styles.plein : { width: largeur },
          ]}
        />
      ))}
    </View>
  );
}

/** A row of a list: a picture, a name and what is said of it. */
function Rangee() {
  const { secondaire } = useRefonteV2();
  return (
    <View style={styles.rangee}>
      <View style={[styles.vignette, { backgroundColor: secondaire }]} />
      <View style={styles.textes}>
        <View style={[styles.nom, { backgroundColor: secondaire }]} />
        <View style={[styles.detail, { backgroundColor: secondaire }]} />
      </View>
    </View>
  );
}

/** Stands in for a screen while its code loads: its shape, and nothing that moves. */
export function LazyScreenFallback({ variant = 'list' }: { variant?: ScreenShape }) {
  const { carte, page } = useRefonteV2();
  const { top } = useSafeAreaInsets();
  if (variant === 'corridor') return <View style={[styles.page, { backgroundColor: SOMBRE_V2.page }]} />;
  if (variant === 'profile') {
    // The poster alone: the page's own skeleton draws the rest in the same place.
    return (
      <View aria-hidden style={{ flex: 1, backgroundColor: page }}>
        <View style={[styles.poster, { backgroundColor: carte }]} />
      </View>
    );
  }
  return (
    <View
      aria-hidden
      style={[styles.page, { paddingTop: top, backgroundColor: page }]}
      testID={`lazy-screen-fallback-${variant}`}
    >
      <View style={styles.entete}>
        <Ligne blocs={ENTETE} />
      </View>
      {CORPS[variant].map((blocs, rang) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the shape never changes its order.
        <Ligne blocs={blocs} key={rang} />
      ))}
      {variant === 'list' ? RANGEES.map((rang) => <Rangee key={rang} />) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  poster: { width: '100%', aspectRatio: PROFIL_VERRE.ratio },
  page: { flex: 1, overflow: 'hidden', paddingHorizontal: MESURES_V2.marge, gap: ESPACES_V2.ml },
  entete: { height: MESURES_V2.entete, justifyContent: 'center' },
  ligne: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  plein: { flex: 1 },
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, height: HAUTEUR_DE_RANGEE },
  vignette: { width: VIGNETTE, height: VIGNETTE, borderRadius: rond },
  textes: { flex: 1, gap: ESPACES_V2.s },
  nom: { width: '42%', height: 13, borderRadius: RAYONS_V2.pastille },
  detail: { width: '64%', height: 11, borderRadius: RAYONS_V2.pastille },
});
