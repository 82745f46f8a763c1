import type { AxiosProgressEvent } from 'axios';
import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { imagePicker } from '#/platform/imagePicker';
import type { SonicSticker } from './sonicSticker';
import type { Cadre } from './video/cadre';
import type { Extrait } from './video/extrait';

export interface StickerCreation {
  name: string;
  tags?: readonly string[];
  /** Seconds. */
  audioDuration?: number;
  visualUri: string;
  audioUri: string;
}

/** Times are in seconds. */
export interface VideoConversionRequest {
  videoUri: string;
  mimeType?: string;
  fileName?: string;
  name: string;
  tags?: readonly string[];
  startTime?: number;
  endTime?: number;
  /** The same bounds, for a phone that converts. */
  extraitMs?: Extrait;
  recadrage?: Cadre;
  fondus?: { entree: number; sortie: number };
  /** Percent. */
  volume?: number;
}

export type ConversionOptions = Record<'recadrage' | 'fondus' | 'volume', boolean>;

/** Any other status than "COMPLETED" and "FAILED" is a conversion that still runs. */
export interface ConversionStatus {
  status: string;
  stickerId?: string;
}

/** The server crops; fades and volume apply only when the phone converts. */
export const OPTIONS_DE_CONVERSION_SERVIES: ConversionOptions = { recadrage: true, fondus: false, volume: false };

type Field = [name: string, value: string];
type OnProgress = (percent: number) => void;

const VIDEO_TYPES = new Map([
  ['mov', 'video/quicktime'],
  ['webm', 'video/webm'],
  ['mkv', 'video/x-matroska'],
]);

const givenFields = (fields: Record<string, string | number | undefined>) =>
  Object.entries(fields).flatMap(([name, value]): Field[] => (value === undefined ? [] : [[name, String(value)]]));

const tagsField = (tags: readonly string[] | undefined) => (tags?.length ? JSON.stringify(tags) : undefined);
const fourDecimals = (share: number) => Math.round(share * 10_000) / 10_000;
const aboveZero = (seconds: number) => (seconds > 0 ? seconds : undefined);

export function champsDeConversion(request: VideoConversionRequest, options = OPTIONS_DE_CONVERSION_SERVIES): Field[] {
  const { name, tags, startTime, endTime, recadrage: crop, fondus, volume = 100 } = request;
  return givenFields({
    name,
    tags: tagsField(tags),
    startTime,
    endTime,
    ...(options.recadrage &&
      crop && { cropX: fourDecimals(crop.x), cropY: fourDecimals(crop.y), cropSize: fourDecimals(crop.cote) }),
    ...(options.fondus && fondus && { fadeIn: aboveZero(fondus.entree), fadeOut: aboveZero(fondus.sortie) }),
    ...(options.volume && volume !== 100 && { volume: Math.round(volume) }),
  });
}

export function videoFile({ videoUri: uri, mimeType, fileName }: VideoConversionRequest) {
  const extension = /\.([^./?]*)(?:\?.*)?$/.exec(uri)?.[1]?.toLowerCase() ?? '';
  return {
    uri,
    name: fileName || `video.${extension || 'mp4'}`,
    type: mimeType || VIDEO_TYPES.get(extension) || 'video/mp4',
  };
}

export async function formWith(fields: Field[], files: Record<string, Parameters<typeof imagePicker.formFile>[0]>) {
  const form = new FormData();
  for (const [name, value] of fields) form.append(name, value);
  for (const [name, file] of Object.entries(files)) form.append(name, await imagePicker.formFile(file));
  return form;
}

/** Never repeated by the client: a second upload would make a second sticker. */
const upload = (timeout: number, onProgress: OnProgress | undefined) => ({
  headers: { 'Content-Type': 'multipart/form-data', 'X-No-Retry': '1' },
  timeout,
  onUploadProgress: ({ loaded, total }: AxiosProgressEvent) =>
    onProgress?.(total ? Math.round((100 * loaded) / total) : 0),
});

export async function createSonicSticker(creation: StickerCreation, onProgress?: OnProgress): Promise<SonicSticker> {
  const { name, tags, audioDuration, visualUri, audioUri } = creation;
  const form = await formWith(givenFields({ name, tags: tagsField(tags), audioDuration }), {
    visual: { uri: visualUri, name: 'visual.webp', type: 'image/webp' },
    audio: { uri: audioUri, name: 'audio.m4a', type: 'audio/mp4' },
  });
  return (await apiClient.post('/sonic-stickers/create-multipart', form, upload(30_000, onProgress))).data;
}

export async function convertVideoToSticker(
  request: VideoConversionRequest,
  onProgress?: OnProgress,
): Promise<{ conversionId: string }> {
  const form = await formWith(champsDeConversion(request), { video: videoFile(request) });
  return (await apiClient.post('/sonic-stickers/convert-video', form, upload(60_000, onProgress))).data;
}

export const getConversionStatus = async (conversionId: string): Promise<ConversionStatus> =>
  (await apiClient.get(path`/sonic-stickers/conversions/${conversionId}`)).data;
