import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import type { SonicSticker } from './sonicSticker';

export type StickerFilter = Record<string, string | number>;

export interface StickerList {
  data: SonicSticker[];
}

export const getSonicStickers = async (params: StickerFilter = {}): Promise<StickerList> =>
  (await apiClient.get('/sonic-stickers', { params })).data;

export const getSonicSticker = async (id: string): Promise<SonicSticker> =>
  (await apiClient.get(path`/sonic-stickers/${id}`)).data;

export const getMySonicStickers = async (params: StickerFilter = {}): Promise<StickerList> =>
  (await apiClient.get('/sonic-stickers/my', { params })).data;

export const getStickerLibrary = async (): Promise<SonicSticker[]> =>
  (await apiClient.get('/sonic-stickers/library')).data;

export async function saveStickerToLibrary(id: string) {
  await apiClient.post(path`/sonic-stickers/${id}/save`);
}

export async function removeStickerFromLibrary(id: string) {
  await apiClient.delete(path`/sonic-stickers/${id}/save`);
}

export async function reportSticker(id: string, reason?: string) {
  await apiClient.post(path`/sonic-stickers/${id}/report`, reason ? { reason } : {});
}

export async function deleteSticker(id: string) {
  await apiClient.delete(path`/sonic-stickers/${id}`);
}
