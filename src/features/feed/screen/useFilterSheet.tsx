import { useState } from 'react';
import { usePreload } from '#/core/navigation/doors';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import type { FeedFilters } from './useFeedFilters';

const lazySheet = lazyWithPreload(() => import('#/features/wall/filters/FiltresMurSheet'), 'FiltresMurSheet');
const FiltresMurSheet = withSuspense(lazySheet, null);

/** The sheet that edits the feed's filters. It is mounted when it is first asked for. */
export function useFilterSheet(filters: FeedFilters) {
  const [visible, setVisible] = useState<boolean>();
  usePreload(lazySheet.preload);
  return {
    openFilters: () => setVisible(true),
    filterSheet: visible !== undefined && (
      <FiltresMurSheet {...filters} onClose={() => setVisible(false)} visible={visible} />
    ),
  };
}
