import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, RAYONS } from '#/design/tokens/layout';
import type { IssueDuFil } from '#/features/feed/cards/model/issuesDuFil';
import { joindreLecture, partEcrite } from '#/features/feed/cards/model/position';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteR } from '#/ui/text/TexteR';

const VIGNETTE = 20;
const ESPACE = ' ';

/** Two short outcomes on one line, their shares towards the middle. */
export function IssuesCourtes({ issues }: { issues: readonly IssueDuFil[] }) {
  const { texteSecondaire } = useRefonte();
  const lues = issues.map((issue) => [issue.libelle, partEcrite(issue)].filter(Boolean).join(ESPACE));
  return (
    <View accessibilityLabel={joindreLecture(lues)} accessible style={styles.paire}>
      {issues.map((issue, place) => (
        <TexteR
          align={place === 0 ? 'left' : 'right'}
          couleur={texteSecondaire}
          key={issue.code}
          numberOfLines={2}
          style={styles.retrecit}
          typo="meta"
        >
          {place === 0 ? issue.libelle + ESPACE : null}
          <TexteR typo="partForte">{partEcrite(issue)}</TexteR>
          {place === 0 ? null : ESPACE + issue.libelle}
        </TexteR>
      ))}
    </View>
  );
}

interface RangeesProps {
  issues: readonly IssueDuFil[];
  tete: string | null;
  sonIssue?: string | null;
  vignettes?: boolean;
}

function RangeeDIssue({ issue, tete, sonIssue, vignettes }: Omit<RangeesProps, 'issues'> & { issue: IssueDuFil }) {
  const { t } = useTranslation();
  const p = useRefonte();
  const enTete = issue.code === tete;
  const encre = enTete ? p.texte : p.texteSecondaire;
  const sienne = issue.code === sonIssue ? t('refonte.fil.sonPronostic') : null;
  const part = partEcrite(issue);
  return (
    <View accessibilityLabel={joindreLecture([issue.libelle, part, sienne])} accessible style={styles.rangee}>
      {vignettes ? (
        <View style={[styles.vignette, { backgroundColor: p.piste }]}>
          {issue.iconUrl ? <OptimizedImage size={VIGNETTE} uri={issue.iconUrl} /> : null}
        </View>
      ) : null}
      <TexteR couleur={encre} numberOfLines={2} style={styles.retrecit} typo={enTete ? 'corpsGras' : 'corps'}>
        {issue.libelle}
      </TexteR>
      {sienne ? (
        <TexteR
          couleur={p.feuille}
          numberOfLines={1}
          style={[styles.sienne, { backgroundColor: p.texte }]}
          typo="petitGras"
        >
          {sienne}
        </TexteR>
      ) : null}
      <TexteR couleur={encre} style={styles.part} typo={enTete ? 'partGras' : 'part'}>
        {part}
      </TexteR>
    </View>
  );
}

export const IssuesEnRangees = ({ issues, ...rangee }: RangeesProps) =>
  issues.map((issue) => <RangeeDIssue {...rangee} issue={issue} key={issue.code} />);

const styles = StyleSheet.create({
  paire: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: ESPACES.ml },
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES.m },
  retrecit: { flexShrink: 1 },
  vignette: { width: VIGNETTE, height: VIGNETTE, borderRadius: RAYONS.vignette, overflow: 'hidden' },
  sienne: { paddingHorizontal: ESPACES.s, paddingVertical: ESPACES.micro, borderRadius: RAYONS.pastille },
  part: { marginLeft: 'auto' },
});
