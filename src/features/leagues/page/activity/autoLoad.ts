const ENOUGH_ROWS = 12;
const GOOD_PAGE = 3;
const LONGEST_CHAIN = 5;

export interface AutoLoadMemory {
  vue: unknown;
  pages: number;
  visibles: number;
  /** Loads in a row without a good page. */
  enchaines: number;
}

interface Need {
  reste: boolean;
  enCours: boolean;
  visibles: number;
  ajoutes: number;
}

export const doitChargerLaSuite = ({ reste, enCours, visibles, ajoutes }: Need) =>
  reste && !enCours && (visibles < ENOUGH_ROWS || ajoutes < GOOD_PAGE);

/** A page may hold little that the view shows: the end of the list is then never scrolled to, and asks for nothing. */
export function suiteAutomatique(
  memory: AutoLoadMemory | undefined,
  { reste, ...now }: Omit<AutoLoadMemory, 'enchaines'> & { reste: boolean },
): { suivant: AutoLoadMemory; charger: boolean } {
  const before = memory?.vue === now.vue ? memory : undefined;
  if (before && now.pages <= before.pages) return { suivant: { ...before, ...now }, charger: false };
  const ajoutes = now.visibles - (before?.visibles ?? 0);
  const chain = before && ajoutes < GOOD_PAGE ? before.enchaines : 0;
  const charger =
    chain < LONGEST_CHAIN && doitChargerLaSuite({ reste, enCours: false, visibles: now.visibles, ajoutes });
  return { suivant: { ...now, enchaines: charger ? chain + 1 : chain }, charger };
}
