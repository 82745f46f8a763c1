import { type Context, Hono } from 'hono';
import { keepMedium } from '../base/media.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { countOr } from '../events/eventSearch.ts';
import { keepUpload } from '../pictures/uploads.ts';
import { messageRecord } from './chatRecords.ts';
import { type Said, shownTo, toggle } from './chatTypes.ts';
import { openChat } from './conversationRoutes.ts';
import { conversationsIn } from './conversations.ts';

export const LONGEST_DM = 2000;
/** The sandbox has no ears. */
const UNHEARD = 'Transcription de démonstration.';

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
  if (content.length <= LONGEST_DM) return content;
  throw new Refusal(400, 'Ce message est trop long.', { error: 'message_too_long', max: LONGEST_DM });
}

function checkedFile(file: unknown, kind: 'image' | 'audio') {
  if (file instanceof File && file.size > 0 && file.type.startsWith(`${kind}/`)) return file;
  throw new Refusal(400, "Ce fichier n'a pas pu être lu.");
}

const levelsOf = (served: unknown) => (Array.isArray(served) ? served.filter((level) => level >= 0 && level <= 1) : []);

/** Reading, sending and what is done to one message. */
export function messageRoutes(world: World) {
  const chats = conversationsIn(world);
  const routes = new Hono().basePath('/conversations/:id');

  /** Oldest first; the cursor is the time of the first message of the page after it. */
  routes.get('/messages', (c) => {
    const { member, conversation } = openChat(world, c);
    const { limit, cursor } = c.req.query();
    const before = shownTo(conversation, member.id).filter(({ at }) => !cursor || at < Date.parse(cursor));
    const messages = before.slice(-countOr(limit, 30)).map((one) => messageRecord(world, member, conversation, one));
    const hasMore = before.length > messages.length;
    return c.json({ messages, hasMore, nextCursor: hasMore ? messages[0]?.createdAt : null });
  });

  const sending = (route: string, read: (c: Context) => Promise<Said>) =>
    routes.post(route, async (c) => {
      const { member, conversation } = openChat(world, c);
      const message = chats.say(conversation, member.id, await read(c));
      return c.json(messageRecord(world, member, conversation, message), 201);
    });

  sending('/messages', async (c) => {
    const body = await bodyOf(c);
    const type = text(body.type) || 'TEXT';
    const needed = NEEDS.get(type);
    if (!needed || !text(body[needed])) throw new Refusal(400, 'Ce message est vide.');
    return { [needed]: text(body[needed]), type, content: checkedText(body.content), replyToId: text(body.replyToId) };
  });

  sending('/image', async (c) => {
    const { image, caption } = await c.req.parseBody();
    const file = checkedFile(image, 'image');
    const name = crypto.randomUUID();
    keepUpload(name, file.type, await file.arrayBuffer());
    return { type: 'IMAGE', content: checkedText(caption), picture: `uploads/${name}` };
  });

  sending('/voice', async (c) => {
    const { audio, duration, waveform } = await c.req.parseBody();
    const file = checkedFile(audio, 'audio');
    const medium = `${crypto.randomUUID()}.m4a`;
    keepMedium(world, medium, { type: file.type, body: await file.bytes() });
    const voice = { medium, duration: Number(duration) || 0, waveform: levelsOf(JSON.parse(text(waveform) || '[]')) };
    return { type: 'VOICE_MESSAGE', content: '', voice };
  });

  function openMessage(c: Context) {
    const { member, conversation } = openChat(world, c);
    const message = conversation.messages.find(({ id }) => id === c.req.param('messageId'));
    if (!message) throw notFound('Ce message est introuvable.');
    const tellBoth = (event: string, payload = {}) =>
      chats.tell(conversation, conversation.memberIds, event, { messageId: message.id, ...payload });
    return { member, conversation, message, tellBoth };
  }

  routes.delete('/messages/:messageId', (c) => {
    const { member, conversation, message, tellBoth } = openMessage(c);
    if (message.senderId !== member.id) throw new Refusal(403, 'Tu ne peux supprimer que tes messages.');
    message.isDeleted = true;
    if (conversation.pinnedMessageId === message.id) conversation.pinnedMessageId = undefined;
    tellBoth('dm:message_deleted');
    return c.json({ ok: true });
  });

  routes.post('/messages/:messageId/hide', (c) => {
    const { member, message } = openMessage(c);
    message.hiddenFrom.add(member.id);
    return c.json({ ok: true });
  });

  routes.post('/messages/:messageId/star', (c) => {
    const { member, message } = openMessage(c);
    return c.json({ starred: toggle(message.starredBy, member.id) });
  });

  routes.post('/messages/:messageId/react', async (c) => {
    const { member, message, tellBoth } = openMessage(c);
    const emoji = text((await bodyOf(c)).emoji);
    if (!emoji) throw new Refusal(400, 'Choisis un emoji.');
    const byEmoji = new Map(Object.entries(message.reactions ?? {}));
    const members = new Set(byEmoji.get(emoji));
    toggle(members, member.id);
    byEmoji.set(emoji, [...members]);
    const reactions = Object.fromEntries([...byEmoji].filter(([, who]) => who.length > 0));
    message.reactions = reactions;
    tellBoth('dm:message_reaction', { reactions });
    return c.json({ reactions });
  });

  routes.post('/messages/:messageId/transcribe', (c) => {
    const { message, tellBoth } = openMessage(c);
    if (!message.voice || message.isDeleted) throw new Refusal(400, "Ce message n'est pas un message vocal.");
    const transcription = message.voice.words ?? UNHEARD;
    message.transcription = transcription;
    tellBoth('dm:message_transcribed', { transcription });
    return c.json({ transcription });
  });

  return routes;
}
