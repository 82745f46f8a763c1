import { hexVersHsl } from '#/design/color/materials';
import { type RefonteV2Colors, SOMBRE_V2 } from '#/design/tokens/colorSets';
import { BOUTIQUE, OBSIDIENNE } from '#/design/tokens/surfaceColors';
import type { Rarete } from '#/features/shop/shopVocabulary';

export function avecOpacite(hex: string, alpha: number) {
  const [r, g, b] = [1, 3, 5].map((from) => Number.parseInt(hex.slice(from, from + 2), 16));
  return `rgba(${r},${g},${b},${alpha})`;
}

/** The colour of a rarity's words, and what lies behind them. */
export function encreRarete(rarete: Rarete, palette: RefonteV2Colors, surObsidienne = false) {
  if (rarete === 'COMMON') {
    return surObsidienne
      ? { encre: OBSIDIENNE.texteSecondaire, fond: OBSIDIENNE.translucide }
      : { encre: palette.texteSecondaire, fond: palette.secondaire };
  }
  const estSombre = surObsidienne || palette.sombre;
  const { teinte, sombre, clair } = BOUTIQUE.rarete[rarete];
  const fond = avecOpacite(teinte, estSombre ? 0.16 : 0.1);
  if (rarete === 'EPIC') return { encre: surObsidienne ? SOMBRE_V2.or : palette.or, fond };
  return { encre: estSombre ? sombre : clair, fond };
}

const TEINTE_LEGENDAIRE = 18;

/** The hue that lights the featured card, in degrees. */
export const teinteDeLaUne = (rarete: Rarete) =>
  rarete === 'LEGENDARY'
    ? TEINTE_LEGENDAIRE
    : Math.round(hexVersHsl(BOUTIQUE.rarete[rarete === 'RARE' ? 'RARE' : 'EPIC'].teinte).h);
