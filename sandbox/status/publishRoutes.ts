/*
 * Turns what a signed-in member sends into a published status. JSON bodies go through `contentOf`,
 * which resolves the ids they name; images and recordings pass `sentFile` and are stored first.
 * The three routes meet in `publish`, which checks the text, adds the status, records the deed and
 * answers with the new record.
 */
import { type Context, Hono } from 'hono';
import { keepMedium } from '../base/media.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { feedIn } from '../feed/posts.ts';
import { keepUpload } from '../pictures/uploads.ts';
import { recordDeed } from '../progression/deeds.ts';
import { sonicStickerRecord } from '../stickers/sonicStickers.ts';
import { wallIn } from '../wall/klashs.ts';
import { statusesIn, written } from './seedStatuses.ts';
import type { StatusContent } from './statuses.ts';
import { statusRecord } from './statusRecords.ts';

type Fields = Record<string, unknown>;

const LARGEST_FILE = 10_000_000;
const LONGEST_TEXT = 280;

/**
 * Turns a failed lookup into a 404 and narrows the type, so callers can read `.id` straight away.
 */
function found<Thing>(thing: Thing | undefined) {
  if (!thing) throw notFound("Ce contenu n'existe plus.");
  return thing;
}

function sentFile(file: unknown, types: RegExp) {
  // An absent field or plain text is not a File and gets the same 415, before its size is read.
  if (!(file instanceof File) || !types.test(file.type)) throw new Refusal(415, 'Ce fichier ne convient pas.');
  if (file.size > LARGEST_FILE) throw new Refusal(413, 'Ce fichier est trop lourd.');
  return file;
}

function contentOf(world: World, member: Member, body: Fields): StatusContent {
  const { type } = body;
  const eventOf = (id: unknown) => found(world.events.find((event) => event.id === id));
  switch (type) {
    case 'TEXT':
      // Refuses just the empty text; the upper limit is left to `publish`, which applies it to
      // captions too.
      if (!text(body.content)) throw new Refusal(400, 'Écris entre 1 et 280 caractères.');
      // Absent or unreadable numbers become NaN, and so preset 0.
      return written(text(body.content), Number(body.backgroundPreset) || 0, Number(body.fontPreset) || 0);
    case 'SONIC_STICKER':
      return { type, sonicStickerId: found(sonicStickerRecord(world, text(body.sonicStickerId))).id };
    case 'POLL':
    case 'EVENT_SHARE':
      return { type, event: eventOf(body.eventId) };
    case 'POST_SHARE':
      return { type, feedPostId: found(feedIn(world).posts.find(({ id }) => id === body.feedPostId)).id };
    case 'WALLBET_SHARE':
      return { type, wallBetId: found(wallIn(world).find(text(body.wallBetId))).id };
    case 'BET_SHARE': {
      // Looks among the member's own bets, so naming somebody else's gives 404.
      const bet = found(world.market.betsOf(member.id).find(({ id }) => id === body.betId));
      return { type, bet, event: eventOf(bet.eventId) };
    }
    default:
      throw new Refusal(400, 'Ce genre de statut est inconnu.');
  }
}

export function publishRoutes(world: World) {
  const routes = new Hono();

  function publish(c: Context, member: Member, { caption, privacy }: Fields, made: StatusContent) {
    // A text status brings its own content, which wins over a caption; the other kinds built here
    // have none and take the caption.
    const content = made.content ?? text(caption);
    // Length counts UTF-16 units: exactly 280 pass, and an emoji such as 🔥 uses two.
    if (content.length > LONGEST_TEXT) throw new Refusal(400, 'Écris entre 1 et 280 caractères.');
    const status = statusesIn(world).publish(member.id, { ...made, content, isForFriends: privacy === 'FRIENDS' });
    recordDeed(world, member.id, made.type === 'BET_SHARE' ? 'sharedBet' : 'status');
    return c.json(statusRecord(world, member, status), 201);
  }

  routes.post('/status', async (c) => {
    const member = signedIn(world, c);
    const body = await bodyOf(c);
    return publish(c, member, body, contentOf(world, member, body));
  });

  routes.post('/status/image', async (c) => {
    const member = signedIn(world, c);
    const form = await c.req.parseBody();
    const file = sentFile(form.image, /^image\/(jpeg|png|webp)$/);
    const name = world.random.id();
    // Stored before publishing, so the status never names a picture that isn't kept yet.
    keepUpload(name, file.type, await file.arrayBuffer());
    return publish(c, member, form, { type: 'IMAGE', picture: `uploads/${name}` });
  });

  routes.post('/status/audio', async (c) => {
    const member = signedIn(world, c);
    const form = await c.req.parseBody();
    // Unlike the image pattern, this one allows parameters: `audio/webm;codecs=opus` passes.
    const file = sentFile(form.audio, /^audio\/[\w-]+(;[\w=., "-]*)?$/);
    const medium = `${world.random.id()}.m4a`;
    keepMedium(world, medium, { type: file.type, body: await file.bytes() });
    // Picks the numbers out of the text whatever parts them: "[0.1,0.52]" gives 0.1 and 0.52. No
    // match gives null, hence the empty list.
    const waveform =
      text(form.waveform)
        .match(/[\d.]+/g)
        ?.map(Number) ?? [];
    // The words are fixed, whatever was recorded; an unreadable duration becomes 0.
    const voice = {
      medium,
      duration: Number(form.audioDuration) || 0,
      waveform,
      words: 'Écoute bien ce que je te dis.',
    };
    return publish(c, member, form, { type: 'AUDIO', voice });
  });

  return routes;
}
