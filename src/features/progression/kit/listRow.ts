import type { ViewStyle } from 'react-native';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2 } from '#/design/tokens/layout';

const { ecart, rembourrageH, rembourrageV } = COMPOSANTS_V2.rangee;

export const LIST_ROW: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: ecart,
  minHeight: HAUTEURS_V2.rangee,
  paddingHorizontal: rembourrageH,
  paddingVertical: rembourrageV,
};

/** The texts of a row, which give way to what stands beside them. */
export const ROW_TEXTS: ViewStyle = { flex: 1, minWidth: 0, gap: ESPACES_V2.micro };

/** Two things at either end of a line. */
export const BOTH_ENDS: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'baseline',
  justifyContent: 'space-between',
  columnGap: ESPACES_V2.m,
};

/** What a row becomes under very large text. */
export const STACKED: ViewStyle = { flexDirection: 'column', alignItems: 'flex-start' };
