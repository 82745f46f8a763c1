import { lazyWithPreload } from '#/ui/lazy/lazyWithPreload';
import { withSuspense } from '#/ui/lazy/withSuspense';
import { PickerSpinner } from '#/ui/pickers/PickerSpinner';

/** Its code is fetched when it first shows. */
export const LazySonicStickerPicker = withSuspense(
  lazyWithPreload(() => import('#/features/sonic-stickers/SonicStickerPicker'), 'SonicStickerPicker'),
  <PickerSpinner />,
);
