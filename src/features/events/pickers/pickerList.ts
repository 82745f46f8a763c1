import type { Event } from '#/features/events/event';
import type { FiltreChoix } from './useFiltreChoix';

export interface ListeChoixProps {
  /** Offered as they come. */
  evenements: readonly Event[];
  chargement: boolean;
  onChoisir: (event: Event) => void;
  testID: string;
  rechercheAutoFocus?: boolean;
  filtre?: FiltreChoix;
  /** A few words more about an event. */
  mentionDe?: (event: Event) => string | null | undefined;
}

/** How a long picker draws itself. */
export const RECYCLAGE = {
  initialNumToRender: 10,
  maxToRenderPerBatch: 8,
  windowSize: 5,
  removeClippedSubviews: true,
  showsVerticalScrollIndicator: false,
  keyboardShouldPersistTaps: 'handled',
  keyExtractor: ({ id }: Event) => id,
} as const;
