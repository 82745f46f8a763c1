import type { ViewStyle } from 'react-native';

export const COLONNES = 3;
export const ECART = 2;

export const tailleDeVignette = (width: number) => (width - ECART * (COLONNES - 1)) / COLONNES;

/** The list gives each column a third of the width: each tile moves right by what those before it lack. */
export const styleDeColonne = (column: number, side: number, backgroundColor: string): ViewStyle => ({
  width: side,
  height: side,
  marginLeft: (column * ECART) / COLONNES,
  marginBottom: ECART,
  backgroundColor,
  overflow: 'hidden',
});
