import { Children, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { glisserALaSouris } from '#/ui/controls/glisserALaSouris';

const GAP = ESPACES_V2.m;

interface Props {
  /** Of one card. */
  largeur: number;
  scrollEnabled?: boolean;
  children: ReactNode;
}

/** Cards side by side from one edge of the screen to the other; it stops on each. */
export const DefilementCartes = ({ largeur, scrollEnabled = true, children }: Props) => (
  <ScrollView
    contentContainerStyle={styles.cards}
    decelerationRate="fast"
    horizontal
    ref={glisserALaSouris}
    scrollEnabled={scrollEnabled}
    showsHorizontalScrollIndicator={false}
    // Android cuts an interval to whole pixels, and the error would grow with each card.
    snapToOffsets={Children.toArray(children).map((_, place) => place * (largeur + GAP))}
    // Cards with nothing to press would be out of a keyboard's reach.
    tabIndex={0}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({ cards: { gap: GAP, paddingHorizontal: MESURES_V2.marge } });
