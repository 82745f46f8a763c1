import { DAY } from '../base/clock.ts';
import { createRandom } from '../base/random.ts';
import type { World } from '../base/world.ts';
import { CARTOONS, GROUNDS } from './cartoons.ts';
import { animationUrl, secondsOf, soundUrl, stillUrl } from './clips.ts';
import type { MadeSticker } from './madeStickers.ts';
import type { Pack } from './packs.ts';

/** A name, what it says of itself, and the cartoon on its cover. */
type Plan = [name: string, description: string, cartoon: string];

const OFFICIAL: Plan[] = [
  ['Soir de match', "Du coup d'envoi au dernier coup de sifflet.", 'but'],
  ['Jour de gloire', 'Pour fêter un pari gagné comme il se doit.', 'champion'],
  ['Bon perdant', 'Parce que ça arrive aux meilleurs.', 'snif'],
  ['Suspense', 'Quand le résultat se fait attendre.', 'attente'],
];

const COMMUNITY: Plan[] = [
  ['Fous rires', 'À envoyer sans modération.', 'rire'],
  ['Ça chauffe', 'Pour les séries qui durent.', 'feu'],
  ['Vers la lune', '', 'fusee'],
  ['Mots doux', 'Entre deux klashs, un peu de tendresse.', 'coeur'],
  ['Sans voix', "Personne ne l'avait vu venir.", 'quoi'],
  ['Chapeau bas', '', 'bravo'],
  ['Tribune nord', 'Les chants du virage.', 'but'],
  ['Prolongations', '', 'attente'],
  ['Le podium', 'Or, argent, bronze.', 'champion'],
  ['Lundi matin', '', 'snif'],
  ['Troisième mi-temps', 'Ce qui se dit après le match.', 'rire'],
  ['Remontada', '', 'fusee'],
  ['Coup de théâtre', '', 'quoi'],
  ['Derby', 'Deux camps, une seule ville.', 'feu'],
  ['Standing ovation', '', 'bravo'],
  ['Fair-play', '', 'coeur'],
  ['Petit pont', '', 'but'],
  ['Dernière minute', '', 'attente'],
  ['Mauvaise foi', "C'était hors-jeu, de toute façon.", 'snif'],
];

const MINE: [Plan, Partial<Pack>][] = [
  [['Les Lions', 'Les sons de la ligue du dimanche.', 'champion'], {}],
  [
    ['Chambrage', '', 'rire'],
    { status: 'REJECTED', rejectionReason: 'La couverture ne montre pas le contenu du pack.' },
  ],
];

function stickersOf(world: World, packId: string, creatorId: string, first: number, count: number, hue: number) {
  const ground = GROUNDS[hue % GROUNDS.length] ?? '';
  return [...CARTOONS.slice(first), ...CARTOONS.slice(0, first)].slice(0, count).map((cartoon): MadeSticker => {
    const look = { cartoon, ground, width: 100 };
    const file = `pack-${cartoon.key}-${ground.slice(1)}`;
    return {
      id: `${packId}-${cartoon.key}`,
      creatorId,
      name: cartoon.name,
      tags: [],
      visualUrl: animationUrl(world, file, look),
      thumbnailUrl: stillUrl(world, file, look),
      audioUrl: soundUrl(world, `sonic-${cartoon.key}`, cartoon),
      audioDuration: secondsOf(cartoon),
      packId,
      isHidden: false,
    };
  });
}

/** More than a page of the market, and two packs of the ready member's own. */
export function seedPacks(world: World) {
  const random = createRandom(28);
  const [me, ...members] = world.members;
  const authors = members.filter(({ blocked }) => !blocked);
  const plans = [
    ...OFFICIAL.map((plan) => ({ plan, creatorId: 'team', more: { isOfficial: true } })),
    ...COMMUNITY.map((plan, place) => ({ plan, creatorId: authors[place % authors.length]?.id ?? '', more: {} })),
    ...MINE.map(([plan, more]) => ({ plan, creatorId: me?.id ?? '', more })),
  ];
  return plans.map(({ plan: [name, description, cover], creatorId, more }, place): Pack => {
    const id = `pack-${place + 1}`;
    const first = CARTOONS.findIndex(({ key }) => key === cover);
    const stickers = stickersOf(world, id, creatorId, first, creatorId === me?.id ? 3 : random.between(4, 9), place);
    const downloadCount = Math.round(4800 / (place + 1) ** 1.4);
    const ratingCount = Math.floor(downloadCount / 12);
    return {
      id,
      name,
      description,
      creatorId,
      coverUrl: stickers[0]?.thumbnailUrl ?? null,
      status: 'PUBLISHED',
      isOfficial: false,
      rejectionReason: null,
      createdAt: world.clock.now() - random.between(2, 200) * DAY,
      submittedAt: 0,
      stickers,
      crowd: { downloadCount, ratingCount, stars: Math.round((ratingCount * random.between(34, 49)) / 10) },
      holders: new Set(),
      downloaders: new Set(),
      ratings: new Map(),
      ...more,
    };
  });
}
