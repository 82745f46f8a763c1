import { Refusal } from '../base/refusal.ts';
import { text } from '../base/requests.ts';

const isTag = (tag: unknown): tag is string => typeof tag === 'string' && /^[a-z0-9-]{1,20}$/.test(tag);

/** What the form of a new sticker calls it. */
export function nameAndTags(form: Record<string, unknown>) {
  const name = text(form.name);
  if (!name || name.length > 50) {
    throw new Refusal(400, 'Le nom va de 1 à 50 caractères.', { code: 'validation_failed' });
  }
  const tags: unknown = JSON.parse(text(form.tags) || '[]');
  if (!Array.isArray(tags) || tags.length > 5 || !tags.every(isTag)) {
    throw new Refusal(400, 'Un sticker prend 5 tags de 20 caractères.', { code: 'sticker_tags_invalid' });
  }
  return { name, tags };
}
