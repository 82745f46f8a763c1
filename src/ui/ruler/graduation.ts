/** The step that follows an amount, in whole coins. */
const PAS: readonly (readonly [below: number, step: number])[] = [
  [10_000, 100],
  [50_000, 500],
  [100_000, 1000],
  [500_000, 5000],
  [1_000_000, 10_000],
  [Number.POSITIVE_INFINITY, 50_000],
];

const pasAu = (amount: number) => PAS.find(([below]) => amount < below)?.[1] ?? 50_000;

/** The amounts of the ruler: both bounds, and round ones between them. */
export function graduation(min: number, max: number): number[] {
  const ticks = [min];
  let amount = min;
  while (amount < max) {
    const step = pasAu(amount);
    amount = Math.min(max, (Math.floor(amount / step) + 1) * step);
    ticks.push(amount);
  }
  return ticks;
}

const UN_GRAND_SUR = 5;

/** Which ticks are long and labelled: every fifth, counted so that the labels are round. */
export function grandsCrans(ticks: readonly number[]) {
  const round = ticks.findIndex((amount) => amount % (UN_GRAND_SUR * pasAu(amount)) === 0);
  const first = Math.max(0, round) % UN_GRAND_SUR;
  return (index: number) => index % UN_GRAND_SUR === first;
}

/** The first tick that isn't below the amount. */
function premierAuMoins(ticks: readonly number[], amount: number) {
  let low = 0;
  let high = ticks.length - 1;
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((ticks[middle] as number) < amount) low = middle + 1;
    else high = middle;
  }
  return low;
}

export function indexProche(ticks: readonly number[], amount: number) {
  const index = premierAuMoins(ticks, amount);
  const below = ticks[index - 1];
  return below !== undefined && amount - below <= (ticks[index] as number) - amount ? index - 1 : index;
}

/** Where an amount lies, counted in ticks: between two of them it is a fraction. */
export function positionDuMontant(ticks: readonly number[], amount: number) {
  const index = premierAuMoins(ticks, amount);
  const below = ticks[index - 1];
  const tick = ticks[index] as number;
  if (below === undefined || amount >= tick) return index;
  return index - 1 + (amount - below) / (tick - below);
}

/** A typed amount between two ticks stays until the cursor leaves them. */
export function montantSousLeCurseur(ticks: readonly number[], position: number, current: number) {
  const own = positionDuMontant(ticks, current);
  const below = Math.floor(own);
  if (own !== below && position > below && position < below + 1) return current;
  const index = Math.min(ticks.length - 1, Math.max(0, Math.round(position)));
  return ticks[index] as number;
}

export const borner = (amount: number, min: number, max: number) => Math.max(min, Math.min(max, amount));

/** The tick nearest to an amount. */
export function caler(amount: number, min: number, max: number) {
  const ticks = graduation(min, max);
  return ticks[indexProche(ticks, borner(amount, min, max))] as number;
}

/** The next tick up or down, also from an amount between two ticks or beyond the ends. */
export function cranVoisin(ticks: readonly number[], amount: number, direction: 1 | -1) {
  const first = ticks[0] as number;
  const last = ticks.at(-1) as number;
  const from = amount < first ? -1 : amount > last ? ticks.length : positionDuMontant(ticks, amount);
  const next = direction > 0 ? Math.floor(from) + 1 : Math.ceil(from) - 1;
  return ticks[borner(next, 0, ticks.length - 1)] as number;
}
