import { donneesCapsule, type ParisEnJeu } from './donneesCapsule';

test.each<[ParisEnJeu | undefined, number | null]>([
  [undefined, null],
  [{ pendingBetsCount: 0, pendingBetsHeldAmount: 500 }, null],
  [{ pendingBetsCount: '3' as never }, null],
  [{ pendingBetsCount: 3, pendingBetsHeldAmount: 250_000, pendingBetsAmount: 1 }, 250_000],
  [{ pendingBetsCount: 3, pendingBetsHeldAmount: 0, pendingBetsAmount: 120_000 }, 0],
  [{ pendingBetsCount: 3, pendingBetsAmount: 120_000 }, 120_000],
  [{ pendingBetsCount: 3 }, 0],
  [{ pendingBetsCount: 3, pendingBetsHeldAmount: -5 }, 0],
])('%j holds %p', (overview, montant) => {
  expect(donneesCapsule(overview)?.montantCentimes ?? null).toBe(montant);
});
