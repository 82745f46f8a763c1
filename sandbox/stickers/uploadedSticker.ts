import { Refusal } from '../base/refusal.ts';
import { text } from '../base/requests.ts';
import { nameAndTags } from './stickerFields.ts';

const PARTS = {
  visual: { type: /^image\/(webp|jpeg|png)/, largest: 300 * 1024 },
  audio: { type: /^audio\/(mp4|webm|ogg)/, largest: 200 * 1024 },
};

async function fileOf(form: Record<string, unknown>, part: keyof typeof PARTS) {
  const file = form[part];
  const { type, largest } = PARTS[part];
  if (!(file instanceof File && file.size > 0 && type.test(file.type))) {
    throw new Refusal(400, 'Ce fichier ne convient pas.', { code: `sticker_${part}_format` });
  }
  if (file.size > largest) throw new Refusal(413, 'Ce fichier est trop lourd.', { code: `sticker_${part}_too_large` });
  return { type: file.type, body: new Uint8Array(await file.arrayBuffer()) };
}

/** A sticker that comes finished: a visual and its sound. */
export async function uploadedSticker(form: Record<string, unknown>) {
  const seconds = Number(text(form.audioDuration) || 6);
  if (!(seconds >= 0.5 && seconds <= 6)) {
    throw new Refusal(400, 'Le son doit durer de 0,5 à 6 secondes.', { code: 'sticker_duration_invalid' });
  }
  return { ...nameAndTags(form), seconds, visual: await fileOf(form, 'visual'), audio: await fileOf(form, 'audio') };
}
