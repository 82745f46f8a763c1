import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, RAYONS_V2 } from '#/design/tokens/layout';

/** How a sheet of the current look is drawn. */
export function useApparenceV2() {
  const { feuille, voile, piste } = useRefonteV2();
  return { fond: feuille, voile, poignee: piste, rayon: RAYONS_V2.feuille, marge: COMPOSANTS_V2.feuille.cotes };
}
