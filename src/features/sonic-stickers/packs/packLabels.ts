import type { TFunction } from 'i18next';
import { decimal, formatNombre, secondes } from '#/core/format/amounts';
import type { SonicSticker, SonicStickerPack } from '#/features/sonic-stickers/sonicSticker';
import { figureOf } from './packRules';

/** Groups the thousands of a count that a translation has written in plain digits. */
export const avecNombre = (texte: string, n: number) => texte.replace(String(n), formatNombre(n));

export const noteDuPack = (moyenne: number | null | undefined) => (moyenne && moyenne > 0 ? decimal(moyenne, 1) : '—');

type CountKey = 'sonic.packs.stickerCount' | 'sonic.packs.downloadCount' | 'sonic.packs.ratingCount';

export function countLabel(t: TFunction, key: CountKey, served: number | string | undefined) {
  const count = figureOf(served);
  return avecNombre(t(key, { count }), count);
}

export function packByline(t: TFunction, { isOfficial, creator }: SonicStickerPack) {
  if (isOfficial) return t('sonic.packs.officialBadge');
  return creator ? t('sonic.packs.byCreator', { username: creator.username }) : undefined;
}

export function stickerLength({ audioDuration }: SonicSticker) {
  const seconds = figureOf(audioDuration);
  return seconds > 0 ? secondes(Math.round(seconds * 10) / 10) : '—';
}
