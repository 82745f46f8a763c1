import { useState } from 'react';
import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';

const LazyChoice = withSuspense(
  lazyWithPreload(() => import('./CreationChoiceSheet'), 'CreationChoiceSheet'),
  null,
);

/** `open` asks what to make a sticker from, and leads there; draw `sheet`. */
export function useStickerCreation() {
  const [state, setState] = useState<'unused' | 'open' | 'closed'>('unused');
  return {
    open: () => setState('open'),
    sheet: state === 'unused' ? null : <LazyChoice onClose={() => setState('closed')} visible={state === 'open'} />,
  };
}
