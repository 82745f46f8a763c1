import type { SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { memberCard } from '../members/memberRecords.ts';

const LINES = [
  "J'y crois, ils sont en forme",
  'Je reste sur mon idée',
  'Trop tôt pour le dire',
  'Qui relève mon klash ?',
  "Rendez-vous à l'arrivée",
  'Les chiffres disent le contraire',
  "J'ai changé d'avis trois fois ce matin",
  'Personne ne prend le « Non » ? Sérieusement ?',
  "C'était pareil l'an dernier, et on a vu la suite",
  'Mon voisin y travaille, il ne dit rien',
  'Allez, pour le principe',
  'Ça va se jouer à rien',
];

/** A few lines of the event's public chat, the same at every reading. */
export function publicTalk(world: World, event: SandboxEvent) {
  const from = Number.parseInt(event.id.slice(0, 4), 16);
  return [0, 1, 2].map((index) => {
    const author = world.members[(from + index * 7) % world.members.length];
    const minutes = 3 + ((from + index) % 40);
    return {
      id: `${event.id}-${index}`,
      content: LINES[(from + index * 5) % LINES.length],
      user: author && memberCard(world, author),
      createdAt: new Date(world.clock.now() - minutes * 60_000).toISOString(),
    };
  });
}
