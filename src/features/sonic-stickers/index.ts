export { SonicStickerPicker } from './SonicStickerPicker';
export { SonicStickerPlayer } from './SonicStickerPlayer';
