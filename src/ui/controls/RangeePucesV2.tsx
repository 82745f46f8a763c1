import { Children, isValidElement, type ReactNode, type RefObject, useEffect, useRef } from 'react';
import {
  type LayoutChangeEvent,
  type LayoutRectangle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';
import { ESPACES_V2, HAUTEURS_V2, MESURES_V2 } from '#/design/tokens/layout';
import { complementDeCible } from './cible';
import { CibleComplete } from './cibleComplete';
import { glisserALaSouris } from './glisserALaSouris';

interface RangeePucesV2Props {
  children: ReactNode;
  /** Gives each chip a whole touch target without making the row higher. */
  cibleComplete?: boolean;
  /** The chip to bring into view when the row is first shown. */
  choisie?: number;
}

/** A chip that was chosen at the edge of the row comes whole into view. */
function useChipInView(row: RefObject<ScrollViewInstance | null>, chosen: number) {
  const places = useRef(new Map<number, LayoutRectangle>());
  const visible = useRef({ from: 0, width: 0 });
  const shown = useRef(chosen);

  useEffect(() => {
    const place = places.current.get(chosen);
    const { from, width } = visible.current;
    if (chosen === shown.current || !place || !width) return;
    shown.current = chosen;
    const [left, right] = [place.x - MESURES_V2.marge, place.x + place.width + MESURES_V2.marge];
    if (left < from) row.current?.scrollTo({ x: Math.max(0, left), animated: true });
    else if (right > from + width) row.current?.scrollTo({ x: right - width, animated: true });
  }, [row, chosen]);

  return {
    place: (index: number, { layout }: { layout: LayoutRectangle }) => void places.current.set(index, layout),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      visible.current.width = nativeEvent.layout.width;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      visible.current.from = nativeEvent.contentOffset.x;
    },
  };
}

const isChosen = (chip: ReactNode) => isValidElement<{ choisie?: boolean }>(chip) && Boolean(chip.props.choisie);

export function RangeePucesV2({ children, cibleComplete = false, choisie = -1 }: RangeePucesV2Props) {
  const chips = Children.toArray(children);
  const row = useRef<ScrollViewInstance>(null);
  const { place, ...watched } = useChipInView(row, choisie < 0 ? chips.findIndex(isChosen) : choisie);
  const montree = useRef(false);

  const poser = (index: number, { nativeEvent }: LayoutChangeEvent) => {
    place(index, nativeEvent);
    if (index !== choisie || montree.current) return;
    montree.current = true;
    const x = Math.max(0, nativeEvent.layout.x - MESURES_V2.marge);
    if (x > 0) row.current?.scrollTo({ x, animated: false });
  };

  return (
    <ScrollView
      {...watched}
      contentContainerStyle={styles.contenu}
      horizontal
      ref={(vue) => {
        row.current = vue;
        glisserALaSouris(vue);
      }}
      scrollEventThrottle={64}
      showsHorizontalScrollIndicator={false}
      style={[styles.rangee, cibleComplete && styles.debordante]}
    >
      <CibleComplete value={cibleComplete}>
        {Children.map(chips, (chip, index) => (
          <View onLayout={(event) => poser(index, event)} style={styles.place}>
            {chip}
          </View>
        ))}
      </CibleComplete>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  rangee: { flexGrow: 0 },
  // The targets reach over the neighbours, and have to lie above them to be touched there.
  debordante: { marginVertical: -complementDeCible(HAUTEURS_V2.puce), zIndex: 1 },
  place: { flexDirection: 'row', gap: ESPACES_V2.m },
  contenu: { paddingHorizontal: MESURES_V2.marge, gap: ESPACES_V2.m },
});
