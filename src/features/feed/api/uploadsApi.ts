import { apiClient } from '#/core/api/apiClient';
import { fieldsOf, numberOf, textOf } from '#/core/api/servedRows';
import { imagePicker } from '#/platform/imagePicker';
import { recorder } from '#/platform/recorder';
import { plainFailure } from './answers';

const IMAGE_TYPES = new Map([
  ['png', 'image/png'],
  ['webp', 'image/webp'],
  ['heic', 'image/heic'],
]);

/** The extension is the file's own: the folders of an Android app have dots in their names too. */
export function postImageFile(uri: string) {
  const extension = /\.([a-z0-9]+)$/i.exec(uri)?.[1]?.toLowerCase() ?? 'jpg';
  return { uri, name: `post-image.${extension}`, type: IMAGE_TYPES.get(extension) ?? 'image/jpeg' };
}

async function upload(kind: string, file: Promise<Blob>, timeout: number) {
  const form = new FormData();
  form.append('file', await file);
  const options = { headers: { 'Content-Type': 'multipart/form-data' }, timeout };
  const answer = fieldsOf((await apiClient.post(`/media/upload/${kind}`, form, options)).data);
  const url = textOf(answer.url);
  if (!url) throw new Error("Le fichier n'a pas reçu d'adresse.");
  return { url, width: numberOf(answer.width), height: numberOf(answer.height) };
}

export const uploadPostImage = (uri: string) =>
  upload('post-image', imagePicker.formFile(postImageFile(uri)), 45_000).catch(plainFailure('uploadPostImage'));

export const uploadPostAudio = (uri: string): Promise<{ url: string }> =>
  upload('post-audio', recorder.formFile(uri, 'post-audio.m4a', 'audio/m4a'), 30_000).catch(
    plainFailure('uploadPostAudio'),
  );
