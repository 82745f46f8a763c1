import { HOUR, MINUTE } from '../base/clock.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { type Challenge, challengesIn } from '../challenges/challenges.ts';
import { isOpen } from '../events/eventSearch.ts';
import { wallIn } from '../wall/klashs.ts';
import type { Conversation, Said } from './chatTypes.ts';
import { conversationsIn } from './conversations.ts';
import { hummedVoice } from './hummedVoice.ts';
import { pastChallenges } from './pastChallenges.ts';
import { REQUESTS, SMALL_TALK } from './smallTalk.ts';

/** Writes the past of a chat: each message half a minute after the last, and read unless `unread` is called. */
export function pastOf(world: World, conversation: Conversation) {
  let at = 0;
  return {
    ago: (ms: number) => {
      at = world.clock.now() - ms;
      conversation.createdAt = Math.min(conversation.createdAt, at);
    },
    say: (senderId: string, what: string | Said) => {
      at += MINUTE / 2;
      const said = typeof what === 'string' ? { content: what } : what;
      return Object.assign(conversationsIn(world).add(conversation, senderId, said, at), {
        deliveredAt: at,
        readAt: at,
      });
    },
    unread: (count: number) => {
      for (const message of conversation.messages.slice(conversation.messages.length - count))
        message.readAt = undefined;
    },
  };
}

/** A message of every kind, from both sides. */
function writeEveryKind(world: World, conversation: Conversation, ready: Member, friendId: string) {
  const { ago, say } = pastOf(world, conversation);
  const me = (said: string | Said) => say(ready.id, said);
  const friend = (said: string | Said) => say(friendId, said);
  const card = (challenge: Challenge | undefined) =>
    challenge && say(challenge.fromId, { type: 'CHALLENGE', content: '', challenge });
  const event = (isWanted: (one: World['events'][number]) => boolean, content = '') => ({
    type: 'EVENT_SHARE',
    content,
    eventId: world.events.find(isWanted)?.id,
  });
  const klash = (isOpenOne: boolean, content = '') => ({
    type: 'WALLBET_SHARE',
    content,
    wallBetId: wallIn(world).all.find(({ status }) => (status === 'OPEN') === isOpenOne)?.id,
  });
  const sticker = (sonicStickerId: string) => ({ type: 'SONIC_STICKER', content: '', sonicStickerId });
  const voice = (words: string) => ({ type: 'VOICE_MESSAGE', content: '', voice: { ...hummedVoice(world), words } });
  const challenges = pastChallenges(world, ready.id, friendId);

  ago(230 * HOUR);
  friend({ type: 'SYSTEM', content: 'Vous êtes maintenant amis.' });
  const first = friend('Te voilà enfin ici ! On va voir qui de nous deux a du flair');
  card(challenges.won);
  card(challenges.lost);
  friend(event(({ status }) => status === 'RESOLVED'));
  me('Un partout. La belle bientôt ?');

  ago(100 * HOUR);
  card(challenges.refunded);
  card(challenges.declined);
  card(challenges.expired);
  me(event(({ status }) => status === 'CLOSED'));
  friend(event(({ status }) => status === 'CANCELLED'));
  me(klash(false));
  const status = { id: 'statut-du-lac', type: 'TEXT', caption: 'Grand soleil sur le lac', backgroundPreset: 2 };
  friend({ type: 'STATUS_REPLY', content: 'Profite bien !', status });
  const shown = { id: 'statut-du-stade', type: 'IMAGE', picture: 'scenes/football-stade' };
  me({ type: 'STATUS_REPLY', content: 'Tu y étais ?', status: shown });
  friend({ type: 'STICKER', content: '🏆' });
  me({ content: 'Oups', isDeleted: true });

  ago(27 * HOUR);
  card(challenges.accepted);
  const photo = friend({ type: 'IMAGE', content: 'La vue depuis le col', picture: 'scenes/cyclisme-montagne' });
  photo.starredBy.add(ready.id);
  me({ content: 'Magnifique, tu es montée à vélo ?', replyToId: photo.id, reactions: { '😂': [friendId] } });
  me({ type: 'IMAGE', content: '', picture: 'scenes/meteo-orage' });
  friend(voice("À vélo, oui, et je peux te dire que l'échappée ne tiendra pas dans cette montée."));
  me(voice('Je te crois sur parole, mais je garde mon pari.'));
  friend(sticker('sonic-but'));
  const bravo = friend(sticker('sonic-bravo'));
  me({ content: 'Celui-là, je te le vole', replyToId: bravo.id });
  me(sticker('sonic-bravo'));
  friend({ content: '🔥🔥', reactions: { '❤️': [ready.id], '👍': [ready.id, friendId] } });

  ago(HOUR);
  friend(event((one) => isOpen(world, one) && one.outcomes.length === 2, 'Tu en penses quoi ?'));
  me(event((one) => isOpen(world, one) && one.outcomes.length > 2));
  friend(klash(true, 'Celui-ci est pour toi'));
  card(challenges.sent);
  friend('Le programme est sur https://zebrolan.example/programme 👀').starredBy.add(ready.id);
  me({ content: 'Du flair, disais-tu. On se retrouve à 20 h pour le dépouillement', replyToId: first.id });
}

/** What the member that a person signs in as finds in their chats. */
export function writeFirstChats(world: World) {
  const chats = conversationsIn(world);
  const [ready] = world.members;
  if (!ready) return;
  const offered = challengesIn(world).of(ready);

  for (const [place, { minutes, unread, lines }] of SMALL_TALK.entries()) {
    const friendId = ready.friends[place];
    if (!friendId) continue;
    const conversation = chats.between(ready, friendId);
    if (place === 0) writeEveryKind(world, conversation, ready, friendId);
    const past = pastOf(world, conversation);
    past.ago((minutes + lines.length) * MINUTE);
    for (const line of lines) past.say(line.startsWith('> ') ? ready.id : friendId, line.replace(/^> /, ''));
    const challenge = offered.find(({ fromId }) => fromId === friendId);
    if (challenge) past.say(friendId, { type: 'CHALLENGE', content: '', challenge });
    past.unread(unread);
  }

  for (const { from, minutes, lines } of REQUESTS) {
    const stranger = world.findMember(from);
    if (!stranger) continue;
    const past = pastOf(world, chats.between(stranger, ready.id));
    past.ago(minutes * MINUTE);
    for (const line of lines) past.say(stranger.id, line);
    past.unread(lines.length);
  }
}
