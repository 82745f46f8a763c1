import { withAlpha } from '#/design/images/withAlpha';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { CAMPS_V2, DENSITES_CAMP_V2 } from '#/design/tokens/colors';

export const calque = withAlpha;

/** Outcomes take the two tints in turn. */
export const teinteDeRang = (rang: number) => (rang % 2 === 0 ? CAMPS_V2.a : CAMPS_V2.b);

/** The colours of an outcome by its place among the others. */
export function couleursDeCamp(
  rang: number,
  set: Pick<RefonteV2Colors, 'sombre' | 'texte'>,
  etat: 'repos' | 'choisi' = 'repos',
  contrasteAccru = false,
) {
  const mode = set.sombre ? 'sombre' : 'clair';
  const encre = teinteDeRang(rang)[mode];
  return { fond: calque(encre, DENSITES_CAMP_V2[mode][etat] / 100), encre: contrasteAccru ? set.texte : encre };
}
