import { couleurDuTheme, TEINTE_SUR_LES_BULLES } from '#/design/color/outcomeInks';
import type { TintTable } from '#/design/images/outcomeTints';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';

/** The outcome in front stands out; the others have their own tints where outcomes are tinted at all. */
export function couleurDuSegment(
  code: string,
  enTete: string | undefined,
  couleurs: TintTable | null | undefined,
  palette: RefonteV2Colors,
): string {
  const tint = TEINTE_SUR_LES_BULLES ? couleurs?.get(code) : undefined;
  if (tint && tint !== 'maison') return couleurDuTheme(tint, palette);
  return code === enTete ? palette.encre : palette.piste;
}
