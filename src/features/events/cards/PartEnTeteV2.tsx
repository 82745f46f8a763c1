import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { IssueAffichee } from '#/features/events/model/outcomesShown';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { useCouleursDeCamp } from './campV2';
import { campsCourts, issueEnTete } from './shownOutcomes';

interface PartEnTeteV2Props {
  issues: readonly IssueAffichee[];
  total?: number;
}

/** How the crowd stands between two sides, at the end of a card's title. */
export function PartEnTeteV2({ issues, total }: PartEnTeteV2Props) {
  const leader = campsCourts(issues, total) ? issueEnTete(issues) : null;
  const { encre } = useCouleursDeCamp(leader?.rang ?? 0);
  const tresGrand = useTexteTresGrand();
  if (!leader) return null;
  return (
    <View aria-hidden style={tresGrand ? styles.ligne : styles.colonne} testID="part-en-tete">
      <TexteV2 style={styles.part} typo="titreSection">
        {formatPct(leader.part)}
      </TexteV2>
      <TexteV2 align="right" couleur={encre} numberOfLines={tresGrand ? undefined : 1} typo="petitGras">
        {leader.issue.libelle}
      </TexteV2>
    </View>
  );
}

const styles = StyleSheet.create({
  colonne: { flexShrink: 0, maxWidth: 104, alignItems: 'flex-end' },
  ligne: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: ESPACES_V2.m },
  part: { fontVariant: ['tabular-nums'] },
});
