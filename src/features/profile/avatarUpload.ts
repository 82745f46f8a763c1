import { apiClient } from '#/core/api/apiClient';
import { imagePicker } from '#/platform/imagePicker';

const TYPES: Record<string, string> = { png: 'image/png', webp: 'image/webp' };
/** A photo takes longer than a request usually may. */
const PATIENCE = 60_000;

/** The file part of a picture in a multipart form. */
export function pieceImage(uri: string, defaultName: string) {
  const name = uri.slice(uri.lastIndexOf('/') + 1) || defaultName;
  const extension = name.includes('.') ? name.slice(name.lastIndexOf('.') + 1).toLowerCase() : '';
  return { uri, name, type: TYPES[extension] ?? 'image/jpeg' };
}

async function upload(kind: 'avatar' | 'cover', uri: string): Promise<string> {
  const form = new FormData();
  form.append('file', await imagePicker.formFile(pieceImage(uri, `${kind}.jpg`)));
  const options = { headers: { 'Content-Type': 'multipart/form-data' }, timeout: PATIENCE };
  const { data } = await apiClient.post(`/media/upload/${kind}`, form, options);
  if (typeof data?.url !== 'string' || !data.url.trim()) throw new Error('The answer names no picture.');
  return data.url;
}

/** Answers the address under which everybody sees the picture. */
export const uploadAvatar = (uri: string) => upload('avatar', uri);
export const uploadCover = (uri: string) => upload('cover', uri);
