import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { formWith } from './creationApi';
import type { PackRating, SonicStickerPack, SonicStickerPackPage } from './sonicSticker';

export type PackListParams = { limit?: number; offset?: number; section?: string; sort?: string };

export interface PackFields {
  name: string;
  description?: string;
}

const PACKS = '/sonic-sticker-packs';
const packAt = (id: string) => PACKS + path`/${id}`;

export const buildPackListParams = ({ limit, offset, section, sort }: PackListParams): PackListParams => ({
  ...(limit !== undefined && { limit }),
  ...(offset !== undefined && { offset }),
  ...(section && { section }),
  ...(sort && { sort }),
});

const packList =
  (address: string) =>
  async (params: PackListParams = {}): Promise<SonicStickerPackPage> =>
    (await apiClient.get(address, { params: buildPackListParams(params) })).data;

export const getSonicStickerPacks = packList(PACKS);
/** Those that the member has downloaded. */
export const getMySonicStickerPacks = packList(`${PACKS}/my`);
export const getCreatedPacks = packList(`${PACKS}/created`);

export const getSonicStickerPack = async (id: string): Promise<SonicStickerPack> =>
  (await apiClient.get(packAt(id))).data;

export const downloadSonicStickerPack = async (
  id: string,
): Promise<{ alreadyDownloaded: boolean; stickerCount?: number }> =>
  (await apiClient.post(`${packAt(id)}/download`)).data;

export const undownloadSonicStickerPack = async (id: string): Promise<unknown> =>
  (await apiClient.delete(`${packAt(id)}/download`)).data;

export const ratePack = async (id: string, rating: number): Promise<PackRating> =>
  (await apiClient.put(`${packAt(id)}/rating`, { rating })).data;

export const createPack = async ({ name, description }: PackFields): Promise<SonicStickerPack> =>
  (await apiClient.post(PACKS, { name, ...(description && { description }) })).data;

export const updatePack = async (id: string, input: Partial<PackFields>): Promise<unknown> =>
  (await apiClient.patch(packAt(id), input)).data;

export function coverFile(uri: string) {
  const name = uri.slice(uri.lastIndexOf('/') + 1) || 'cover.jpg';
  const extension = /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? 'jpg';
  return { uri, name, type: extension === 'jpg' ? 'image/jpeg' : `image/${extension}` };
}

export async function uploadPackCover(id: string, imageUri: string): Promise<unknown> {
  const form = await formWith([], { file: coverFile(imageUri) });
  const options = { headers: { 'Content-Type': 'multipart/form-data' }, timeout: 30_000 };
  return (await apiClient.post(`${packAt(id)}/cover`, form, options)).data;
}

export const addStickerToPack = async (packId: string, stickerId: string): Promise<unknown> =>
  (await apiClient.post(`${packAt(packId)}/stickers`, { stickerId })).data;

export const removeStickerFromPack = async (packId: string, stickerId: string): Promise<unknown> =>
  (await apiClient.delete(packAt(packId) + path`/stickers/${stickerId}`)).data;

const packStep =
  (step: string) =>
  async (id: string): Promise<unknown> =>
    (await apiClient.post(`${packAt(id)}/${step}`)).data;

export const submitPack = packStep('submit');
export const withdrawPack = packStep('withdraw');
export const unpublishPack = packStep('unpublish');

export const deletePack = async (id: string): Promise<unknown> => (await apiClient.delete(packAt(id))).data;
