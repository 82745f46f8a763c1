import { spacing } from '#/design/tokens/spacing';

/** The top of a sheet, by which it can always be pulled. */
export const HAUTEUR_POIGNEE = 2 * spacing.md + 4;

/** An offset left over from longer content, brought back into range. Unmeasured content bounds nothing. */
export function defilementBorne(defilement: number, contenu: number, visible: number) {
  'worklet';
  if (contenu <= 0 || visible <= 0) return defilement;
  return Math.min(defilement, Math.max(0, contenu - visible));
}

/** Decided when the finger lands and kept for its whole touch: below the handle, scrolled content scrolls first. */
export function laFeuilleSuitLeGeste(defilementAuContact: number, yAuContact: number) {
  'worklet';
  return yAuContact <= HAUTEUR_POIGNEE || defilementAuContact <= 0.5;
}

const MARGE_CONTENU = spacing.lg;
const RATIO = 0.85;
const RATIO_AUTO = 0.9;

interface FormeDeFeuille {
  height?: number | undefined;
  scrollable: boolean;
  autoHeight: boolean;
  piedFixe: boolean;
  marge?: number | undefined;
}

/** Size of the sheet and room around what it holds. `bas` is what the phone's own bar takes at the bottom. */
export function mesuresDeFeuille(forme: FormeDeFeuille, fenetre: number, bas: number) {
  const { height = RATIO, scrollable, autoHeight, piedFixe, marge = MARGE_CONTENU } = forme;
  const degagement = Math.max(bas, spacing.base);
  const sousLeContenu = autoHeight
    ? { avecPied: spacing.xl, seul: Math.max(spacing.xl, degagement + 16) }
    : { avecPied: 16, seul: Math.max(40, degagement + 16) };
  const fixe = !autoHeight && !scrollable;
  return {
    taille: fixe ? { height: fenetre * height } : { maxHeight: fenetre * (autoHeight ? RATIO_AUTO : height) },
    // Without the sheet's own insets, the children bring theirs.
    contenu: scrollable
      ? { paddingHorizontal: marge, paddingBottom: piedFixe ? sousLeContenu.avecPied : sousLeContenu.seul }
      : undefined,
    pied: { paddingHorizontal: marge, paddingTop: spacing.sm, paddingBottom: degagement },
  };
}
