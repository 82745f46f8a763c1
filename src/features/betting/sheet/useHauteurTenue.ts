import { useState } from 'react';
import { type LayoutChangeEvent, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { COMPOSANTS_V2, HAUTEURS_V2, POIGNEE } from '#/design/tokens/layout';
import { spacing } from '#/design/tokens/spacing';
import { mesuresDeFeuille } from '#/ui/sheets/suiviDuGeste';

/** On a large window the sheet leaves the rest to the page. */
const LA_PLUS_HAUTE = 800;
const BARRE = POIGNEE.avant + POIGNEE.hauteur + POIGNEE.apres;

/** How high the content has to be for the sheet to keep one height, whatever it shows. */
export function useHauteurTenue(hauteur: number, piedFixe: boolean) {
  const { height: fenetre } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [pied, setPied] = useState(HAUTEURS_V2.boutonFeuille);
  const forme = { height: hauteur, scrollable: true, autoHeight: false, piedFixe, marge: COMPOSANTS_V2.feuille.cotes };
  const mesures = mesuresDeFeuille(forme, fenetre, bottom);
  const sousLeContenu = mesures.contenu?.paddingBottom ?? 0;
  const sousLePied = mesures.pied.paddingBottom;
  // Buttons in the content stand as far from the edge as those of a footer: from page to page, the thumb stays.
  const exces = piedFixe ? 0 : Math.max(0, sousLeContenu - sousLePied);
  const place = piedFixe ? mesures.pied.paddingTop + pied + sousLePied : 0;
  const disponible =
    Math.min(fenetre * hauteur, fenetre - top - spacing.sm, LA_PLUS_HAUTE) - BARRE - sousLeContenu - place;
  return {
    style: { minHeight: Math.floor(disponible) + exces, marginBottom: -exces },
    surPied: ({ nativeEvent }: LayoutChangeEvent) => setPied(nativeEvent.layout.height),
  };
}
