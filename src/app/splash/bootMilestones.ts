import type { Attributes } from '#/platform/monitoring';

type PorteBoot = 'fonts' | 'theme' | 'auth' | 'cacheDisque';

const LABELS: Record<PorteBoot, string> = {
  fonts: 'polices',
  theme: 'theme',
  auth: 'connexion',
  cacheDisque: 'cacheDisque',
};

const start = performance.now();
const reached = new Map<PorteBoot, number>();

/** The first mark of a milestone counts; later ones change nothing. */
export function marquerPorteBoot(name: PorteBoot) {
  if (!reached.has(name)) reached.set(name, Math.round(performance.now() - start));
}

export const delaisPorteBoot = () => Object.fromEntries(reached) as Partial<Record<PorteBoot, number>>;

export const reinitialiserPorteBoot = () => reached.clear();

/** What held the first screen back, for the report of the start. */
export function attributsPorteBoot(): Attributes {
  const slowest = [...reached].reduce<[PorteBoot, number] | undefined>(
    (slowestYet, one) => (slowestYet && slowestYet[1] >= one[1] ? slowestYet : one),
    undefined,
  );
  if (!slowest) return {};
  return {
    porte_le_plus_lent: LABELS[slowest[0]],
    porte_ms_du_plus_lent: slowest[1],
    porte_verrous_releves: reached.size,
    ...Object.fromEntries([...reached].map(([name, ms]) => [`porte_ms_${LABELS[name]}`, ms])),
  };
}
