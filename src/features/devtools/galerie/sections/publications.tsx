/*
 * Builds a fixed feed of posts around three invented events and draws it with `FeedPostCard`, once
 * with `v2` on and once with it off. `evenement` makes the events, `publication` wraps them into
 * posts, and `exemples` orders the result; `Cartes` then keeps that list for as long as it is
 * mounted. Times are computed from a single `now`, so closing and creation dates stay consistent
 * with each other.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SOCKET_URL } from '#/core/environment';
import { ponctuationFrancaise } from '#/core/format/amounts';
import { HEURE } from '#/core/format/dates';
import { MESURES_V2 } from '#/design/tokens/layout';
import { rien } from '#/features/devtools/catalogue/exemples';
import type { Event } from '#/features/events/event';
import { eventEnPost } from '#/features/feed/cache/madePosts';
import { FeedPostCard } from '#/features/feed/cards/FeedPostCard';
import type { Post } from '#/features/feed/post';
import { FiletPublications } from '#/ui/pages/FiletPublications';

const scene = (name: string) => `${SOCKET_URL}/zebrolan/image/upload/v1/scenes/${name}.png`;
const membre = (username: string) => ({ id: username, username, tier: { name: 'Oracle' } });

/**
 * The keys of `stakes` serve as id, code and label of the outcomes, and as the codes in
 * `byOutcome`, which is what lets an amount be matched to its outcome. Key order sets
 * `displayOrder`: `{ Oui: 62, Non: 38 }` gives Oui 0 and Non 1. A null picture stays null instead
 * of becoming an image address. The two totals in `stats` are constants and aren't the sum of the
 * stakes.
 */
function evenement(title: string, picture: string | null, stakes: Record<string, number>, closesAt: number): Event {
  const outcomes = Object.keys(stakes).map((label, displayOrder) => ({ id: label, code: label, label, displayOrder }));
  const byOutcome = Object.entries(stakes).map(([code, totalAmount]) => ({ code, totalAmount }));
  return {
    id: title,
    title: ponctuationFrancaise(title),
    status: 'OPEN',
    thematic: 'SPORT',
    imageUrl: picture && scene(picture),
    closesAt: new Date(closesAt).toISOString(),
    outcomes,
    outcomeCount: outcomes.length,
    stats: { totalBets: 1214, totalAmount: 4_830_000, byOutcome },
    recentBettors: [membre('Inès'), membre('thomas_r')],
  };
}

function exemples(now: number): Post[] {
  const finale = evenement(
    'La France gagne la finale dimanche ?',
    'football-stade',
    { Oui: 62, Non: 38 },
    now + 3.2 * HEURE,
  );
  // Four outcomes whose stakes add up to 100, one with a name long enough to strain the layout.
  const coureurs = { Morvan: 41, Delcourt: 38, 'Aristide de La Rochefoucauld-Montbel': 14, Lenoir: 7 };
  const ventoux = evenement(
    'Qui portera le maillot jaune en haut du Ventoux ?',
    'cyclisme-montagne',
    coureurs,
    now + 80 * HEURE,
  );
  // The edge case of the three: no picture, nothing staked on either outcome, and a closing time
  // already past while the status is still `OPEN`.
  const fusee = evenement(
    'La fusée décolle avant le 15 juillet ?',
    null,
    { Avant: 0, 'Après, ou jamais': 0 },
    now - HEURE,
  );

  // Later spreads win: the post made from `finale` is the base, the shared values cover it, and
  // `fields` covers both. That is how a caller swaps in another event, or removes it with `event:
  // null`.
  const publication = (id: string, fields: Partial<Post>): Post => ({
    ...eventEnPost(finale),
    id,
    type: 'PRONOSTIC',
    author: membre('Awa'),
    createdAt: new Date(now - 2 * HEURE).toISOString(),
    predictedIssue: 'Oui',
    reactions: { total: 128, emojis: {}, myReaction: null },
    repostCount: 4,
    viewCount: 1999,
    ...fields,
  });
  // Kept in a variable because it appears by itself and again as the `originalPost` of the repost
  // and the quote.
  const pronostic = publication('pronostic', {
    content: 'Trois matchs sans prendre un but. Je ne vois pas qui les arrête. #finale',
  });

  return [
    pronostic,
    eventEnPost(finale),
    publication('pari', {
      type: 'BET_HIGHLIGHT',
      event: ventoux,
      bet: { id: 'pari', issue: 'Lenoir', amount: 1_250_000, audience: 'PUBLIC' },
      imageUrl: scene('cyclisme-peloton'),
      imageWidth: 1080,
      imageHeight: 720,
    }),
    publication('republication', { type: 'REPOST', author: membre('Inès'), originalPost: pronostic }),
    publication('citation', {
      content: 'They said the same last year.',
      lang: 'en',
      event: fusee,
      predictedIssue: 'Avant',
      originalPost: pronostic,
    }),
    eventEnPost(ventoux),
    eventEnPost(fusee),
    publication('en-cours', { content: 'Cette fois, c’est la bonne.', event: null, __isPending: true }),
  ];
}

function Cartes({ v2 }: { v2: boolean }) {
  // The lazy initialiser runs once per mount, so a new render keeps the same posts and dates
  // instead of reading the clock again.
  const [posts] = useState(() => exemples(Date.now()));
  const agir = { onBookmark: rien, onEventPress: rien, onParier: rien, onRepost: rien, onHide: rien };
  // Withheld from posts of type `HOT_EVENT`: the condition then yields `false`, and spreading
  // `false` adds no props.
  const parler = { onReact: rien, onComment: rien, onRepostPost: rien, onReport: rien };
  return (
    <View
      style={{ marginHorizontal: -MESURES_V2.marge }}
      testID={v2 ? 'galerie-publications' : 'galerie-publications-1'}
    >
      {posts.map((post) => (
        <View key={post.id}>
          <FiletPublications />
          <FeedPostCard {...agir} {...(post.type !== 'HOT_EVENT' && parler)} post={post} v2={v2} />
        </View>
      ))}
    </View>
  );
}

export const publications = {
  titre: 'Publications',
  recette: 'Pronostic, événement, pari, republication, citation',
  Exemples: () => <Cartes v2 />,
};

export const publicationsClassiques = {
  titre: 'Publications, premier dessin',
  recette: 'Les mêmes, sans « v2 »',
  Exemples: () => <Cartes v2={false} />,
};
