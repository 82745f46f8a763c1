import { SonicStickerDetailSheet } from '#/features/sonic-stickers/SonicStickerDetailSheet';
import { useDetailSonicSticker } from '#/features/sonic-stickers/useDetailSonicSticker';
import { useStickerCreation } from '#/features/sonic-stickers/useStickerCreation';

/** From a chat to a sonic sticker's sheet, and to making one. */
export function useStickerDoors() {
  const { ouvrir, fermer, visible, sticker } = useDetailSonicSticker();
  const creation = useStickerCreation();
  return {
    inputs: { enableSonicPicker: true, onStickerLongPress: ouvrir, onCreateSticker: creation.open },
    sheet: (
      <>
        {sticker ? <SonicStickerDetailSheet onClose={fermer} sticker={sticker} visible={visible} /> : null}
        {creation.sheet}
      </>
    ),
  };
}
