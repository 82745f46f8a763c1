export const DELAI_DOUBLE_APPUI_MS = 300;

/** Tells whether a press completes a pair on the same tab. A third press starts a new pair. */
export function creerDetecteurDoubleAppui(delai = DELAI_DOUBLE_APPUI_MS) {
  let dernier: { index: number; instant: number } | null = null;
  return {
    appuyer(index: number, instant: number) {
      const double = dernier?.index === index && instant - dernier.instant <= delai;
      dernier = double ? null : { index, instant };
      return double;
    },
    oublier() {
      dernier = null;
    },
  };
}
