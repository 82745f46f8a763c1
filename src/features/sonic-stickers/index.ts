export { SonicStickerPicker } from '#/features/chat/pickers/SonicStickerPicker';
export { SonicStickerPlayer } from './SonicStickerPlayer';
