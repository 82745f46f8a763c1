import type { Random } from '../base/random.ts';
import type { Member, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { hummedVoice } from '../chat/hummedVoice.ts';
import type { Draft, SandboxComment, SandboxPost } from './posts.ts';
import { COMMENTS, HASHTAGS, ON_A_BET, ON_A_PICTURE, ON_A_REPOST, ON_A_SOUND, OPINIONS, REPLIES } from './postTexts.ts';

export type Kind = 'text' | 'picture' | 'sound' | 'bet' | 'repost';

const TEXTS = { text: OPINIONS, picture: ON_A_PICTURE, sound: ON_A_SOUND, bet: ON_A_BET, repost: ON_A_REPOST };

export const asPost = (id: string, draft: Draft): SandboxPost => ({
  ...draft,
  id,
  reactions: new Map(),
  reposters: new Set(),
  comments: [],
  views: 0,
});

/** A member predicts an event once; sharing a bet on it is another matter. */
export const predictionOf = (posts: SandboxPost[], authorId: string, event: SandboxEvent) =>
  posts.find((post) => post.authorId === authorId && post.event === event && !post.bet);

/** The members whom the sandbox plays, and what they write. */
export function createWriters(world: World, random: Random) {
  // The first member is the one that a person signs in as, and those who sign up later are persons too.
  const crowd = world.members
    .slice(1)
    .filter(({ blocked, onboardingStep, friends }) => !blocked && !onboardingStep && friends.length > 0);
  const someoneBut = (...ids: string[]) => random.pick(crowd.filter(({ id }) => !ids.includes(id)));

  function texts(kind: Kind, author: Member, event: SandboxEvent, issue: string): Draft['texts'] {
    const camp = event.outcomes.find(({ code }) => code === issue)?.label ?? '';
    const ami = someoneBut(author.id).username;
    const tags = [event.subcategory.split('-')[0], random.pick(HASHTAGS)].slice(0, random.between(0, 2));
    const [fr = '', en = ''] = random
      .pick(TEXTS[kind])
      .map((text) => [text.replace('{camp}', camp).replace('{ami}', ami), ...tags].join(' #'));
    const spaced = fr.replace(/ ([?!:»])/g, '\u00a0$1').replaceAll('« ', '«\u00a0');
    return random.next() < 0.08 ? { en, fr: spaced } : { fr: spaced, en };
  }

  /** Nothing when this author has said it already. A kind that has nothing to show is a plain text. */
  function post(posts: SandboxPost[], event: SandboxEvent, createdAt: number, wanted: Kind, by?: Member) {
    const isShareable = ({ id, memberId, createdAt: placedAt }: NonNullable<Draft['bet']>) =>
      placedAt < createdAt && crowd.some((one) => one.id === memberId) && !posts.some((one) => one.bet?.id === id);
    const bet = wanted === 'bet' && !by ? world.market.betsOn(event.id).findLast(isShareable) : undefined;
    const quoted = wanted === 'repost' ? posts.find((one) => one.event === event && !one.quoted) : undefined;
    const kind = (wanted === 'bet' && !bet) || (wanted === 'repost' && !quoted) ? 'text' : wanted;
    const author = by ?? crowd.find(({ id }) => id === bet?.memberId) ?? someoneBut(quoted?.authorId ?? '');
    if (!bet && predictionOf(posts, author.id, event)) return;
    const issue = bet?.issue ?? event.outcomes[random.weighted(event.lean)]?.code ?? 'A';
    const picture =
      kind === 'picture' && event.picture?.replace(/(-miroir|-pres)?$/, (own) => (own === '-pres' ? '' : '-pres'));
    const written = asPost(random.id(), {
      authorId: author.id,
      event,
      issue,
      createdAt,
      texts: texts(kind, author, event, issue),
      bet,
      quoted,
      ...(picture && { image: { picture, width: 1200, height: 675 } }),
      ...(kind === 'sound' && { sound: hummedVoice(world) }),
    });
    // Every other repost is passed on without a word.
    const isPlain = quoted && !by && posts.filter((one) => one.quoted).length % 2 === 0;
    return isPlain ? { ...written, texts: {} } : written;
  }

  function comment(on: SandboxPost, createdAt: number, parent?: SandboxComment): SandboxComment {
    const said = on.comments.map(({ content }) => content);
    const lines = parent ? REPLIES : COMMENTS;
    const fresh = lines.filter((line) => !said.includes(line));
    return {
      id: random.id(),
      authorId: parent && crowd.some(({ id }) => id === on.authorId) ? on.authorId : someoneBut(on.authorId).id,
      content: random.pick(fresh.length ? fresh : lines),
      createdAt,
      parentId: parent?.id ?? null,
      reactions: new Map(),
    };
  }

  return { crowd, someoneBut, post, comment };
}
