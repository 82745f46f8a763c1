import type { Context } from 'hono';
import { keepMedium } from '../base/media.ts';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { countOr } from '../events/eventSearch.ts';
import { keepUpload } from '../pictures/uploads.ts';
import { type Said, toggle } from './chatTypes.ts';

// What direct chats and those of leagues read alike from a request.

export const LONGEST_MESSAGE = 2000;

/** The field without which a message of that type says nothing. */
const NEEDS = new Map([
  ['TEXT', 'content'],
  ['STICKER', 'content'],
  ['SONIC_STICKER', 'sonicStickerId'],
  ['EVENT_SHARE', 'eventId'],
  ['WALLBET_SHARE', 'wallBetId'],
]);

function checkedText(value: unknown) {
  const content = text(value);
  if (content.length <= LONGEST_MESSAGE) return content;
  throw new Refusal(400, 'Ce message est trop long.', { error: 'message_too_long', max: LONGEST_MESSAGE });
}

function checkedFile(file: unknown, kind: 'image' | 'audio') {
  if (file instanceof File && file.size > 0 && file.type.startsWith(`${kind}/`)) return file;
  throw new Refusal(400, "Ce fichier n'a pas pu être lu.");
}

const levelsOf = (served: unknown) => (Array.isArray(served) ? served.filter((level) => level >= 0 && level <= 1) : []);

export async function sentText(c: Context): Promise<Said> {
  const body = await bodyOf(c);
  const type = text(body.type) || 'TEXT';
  const needed = NEEDS.get(type);
  if (!needed || !text(body[needed])) throw new Refusal(400, 'Ce message est vide.');
  return { [needed]: text(body[needed]), type, content: checkedText(body.content), replyToId: text(body.replyToId) };
}

/** Answers the picture's name. */
export async function keepPicture(sent: unknown) {
  const file = checkedFile(sent, 'image');
  const name = crypto.randomUUID();
  keepUpload(name, file.type, await file.arrayBuffer());
  return `uploads/${name}`;
}

export async function sentImage(c: Context): Promise<Said> {
  const { image, caption } = await c.req.parseBody();
  const content = checkedText(caption);
  return { type: 'IMAGE', content, picture: await keepPicture(image) };
}

export async function sentVoice(world: World, c: Context): Promise<Said> {
  const { audio, duration, waveform } = await c.req.parseBody();
  const file = checkedFile(audio, 'audio');
  const medium = `${crypto.randomUUID()}.m4a`;
  keepMedium(world, medium, { type: file.type, body: await file.bytes() });
  const voice = { medium, duration: Number(duration) || 0, waveform: levelsOf(JSON.parse(text(waveform) || '[]')) };
  return { type: 'VOICE_MESSAGE', content: '', voice };
}

/** Gives or takes back the member's reaction, and answers all of them. */
export function react(message: Said, memberId: string, sent: unknown) {
  const emoji = text(sent);
  if (!emoji) throw new Refusal(400, 'Choisis un emoji.');
  const byEmoji = new Map(Object.entries(message.reactions ?? {}));
  const members = new Set(byEmoji.get(emoji));
  toggle(members, memberId);
  byEmoji.set(emoji, [...members]);
  message.reactions = Object.fromEntries([...byEmoji].filter(([, who]) => who.length > 0));
  return message.reactions;
}

/** Oldest first; the cursor is the time of the first message of the page after it. */
export function pageOf<Message extends { at: number }>(
  c: Context,
  all: Message[],
  recordOf: (message: Message) => { createdAt?: string },
) {
  const { limit, cursor } = c.req.query();
  const before = all.filter(({ at }) => !cursor || at < Date.parse(cursor));
  const messages = before.slice(-countOr(limit, 30)).map(recordOf);
  const hasMore = before.length > messages.length;
  return { messages, hasMore, nextCursor: hasMore ? messages[0]?.createdAt : null };
}
