import type { CarteKlashV2Props } from '#/features/shop/art/CarteKlashV2';
import type { Klash } from '#/features/wall/klash';
import { estOuvert } from './cardModel';

export interface ActionsDeKlash {
  /** Translated once for a whole list. */
  libelles: { relever: string; partager: string };
  /** Each is absent where the member lacks the right. */
  onRelever?: ((klash: Klash) => void) | undefined;
  onPartager?: ((klash: Klash) => void) | undefined;
}

/** The one button of an open klash: its poster shares it, the others take it. */
export function actionDuKlash(
  klash: Klash,
  { libelles, onRelever, onPartager }: ActionsDeKlash,
): CarteKlashV2Props['action'] {
  const agir = klash.isOwn ? onPartager : onRelever;
  if (!agir || !estOuvert(klash)) return null;
  return {
    libelle: klash.isOwn ? libelles.partager : libelles.relever,
    forte: !klash.isOwn,
    onPress: () => agir(klash),
  };
}
