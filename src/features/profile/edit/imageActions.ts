import type { TFunction } from 'i18next';
import type { PictureField } from './editRules';

export interface ImageAction {
  libelle: string;
  accessibilityLabel: string;
  /** What the form gets; null removes the picture. */
  cible: string | null;
  testID: string;
}

const TEXTS = {
  photo: {
    retablir: ['refonte.profilModifier.retablirPhoto', 'refonte.profilModifier.retablirPhoto'],
    retirer: ['refonteV2.monProfil.modifier.retirerPhoto', 'refonteV2.monProfil.modifier.retirerPhoto'],
  },
  couverture: {
    retablir: ['refonte.profilModifier.retablir', 'refonte.profilModifier.retablirCouverture'],
    retirer: ['refonte.profilModifier.retirer', 'refonte.profilModifier.retirerCouverture'],
  },
} as const;

/** A changed picture can be put back, an unchanged one removed. */
export function imageAction(
  field: PictureField,
  held: string | null,
  shown: string | null,
  t: TFunction,
): ImageAction | null {
  if (!held && !shown) return null;
  const cible = held !== shown ? held : null;
  const action = cible ? 'retablir' : 'retirer';
  const [short, full] = TEXTS[field][action];
  return { libelle: t(short), accessibilityLabel: t(full), cible, testID: `${field}-${action}` };
}
