import { useDoor } from '#/core/navigation/doors';
import { SonicStickerDetailSheet } from '#/features/sonic-stickers/SonicStickerDetailSheet';
import { useDetailSonicSticker } from '#/features/sonic-stickers/useDetailSonicSticker';

/** From a chat to a sonic sticker's sheet, and to making one. */
export function useStickerDoors() {
  const { ouvrir, fermer, visible, sticker } = useDetailSonicSticker();
  const create = useDoor('CreateSonicStickerScreen');
  return {
    inputs: { enableSonicPicker: true, onStickerLongPress: ouvrir, onCreateSticker: create && (() => create()) },
    sheet: sticker ? <SonicStickerDetailSheet onClose={fermer} sticker={sticker} visible={visible} /> : null,
  };
}
