import { StyleSheet } from 'react-native';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { ESPACES_V2, MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';

const RANK = 20;
export const PERIOD_PILL = 28;

export const createStyles = ({ carte, secondaire }: RefonteV2Colors) =>
  StyleSheet.create({
    card: {
      marginTop: MESURES_V2.sectionsDenses,
      marginHorizontal: MESURES_V2.marge,
      padding: ESPACES_V2.l,
      borderRadius: RAYONS_V2.groupe,
      borderCurve: 'continuous',
      backgroundColor: carte,
    },
    header: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: ESPACES_V2.m,
      marginBottom: ESPACES_V2.m,
    },
    periods: { flexDirection: 'row', gap: ESPACES_V2.xs },
    period: {
      minHeight: PERIOD_PILL,
      justifyContent: 'center',
      paddingHorizontal: ESPACES_V2.ml,
      borderRadius: RAYONS_V2.rond,
      backgroundColor: secondaire,
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, minHeight: 52 },
    rank: { minWidth: RANK, minHeight: RANK, alignItems: 'center', justifyContent: 'center', alignSelf: 'center' },
    gap: { width: RANK, alignItems: 'center' },
    podium: { borderRadius: RAYONS_V2.rond, backgroundColor: secondaire },
    names: { flex: 1, minWidth: 0 },
    figures: { fontVariant: ['tabular-nums'] },
    state: { alignItems: 'center', gap: ESPACES_V2.m, paddingVertical: ESPACES_V2.l },
    note: { marginTop: ESPACES_V2.m },
  });

export type LeaderboardStyles = ReturnType<typeof createStyles>;
