import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { useRefonte } from '#/design/theme/ModeRefonte';
import { ESPACES, HAUTEURS } from '#/design/tokens/layout';
import type { IssueAffichee } from '#/features/events/model/outcomesShown';
import { Icon } from '#/ui/icon/Icon';
import { TexteR } from '#/ui/text/TexteR';
import { Touchable } from '#/ui/touch/Touchable';
import { barre, issueAuRepos, styleIssueChoisie } from './outcomeStyles';

type Issue = Pick<IssueAffichee, 'code' | 'libelle'> & { part?: number | null };

interface BasculeIssuesProps {
  issues: readonly Issue[];
  choisie?: string | null;
  /** The only outcome that may still be chosen. */
  verrouillee?: string | null;
  onChoisir: (code: string) => void;
}

/** Backs one outcome or another. */
export const BasculeIssues = ({ issues, choisie, verrouillee, onChoisir }: BasculeIssuesProps) => (
  <View accessibilityRole="radiogroup" style={styles.rangee}>
    {issues.map((issue) => (
      <Option
        choisie={issue.code === choisie}
        issue={issue}
        key={issue.code}
        onPress={() => onChoisir(issue.code)}
        verrouillee={Boolean(verrouillee) && issue.code !== verrouillee}
      />
    ))}
  </View>
);

interface OptionProps {
  issue: Issue;
  choisie: boolean;
  verrouillee: boolean;
  onPress: () => void;
}

function Option({ issue: { libelle, part }, choisie, verrouillee, onPress }: OptionProps) {
  const { t } = useTranslation();
  const set = useRefonte();
  const ecrite = part == null ? null : formatPct(part);
  const encre = verrouillee ? set.texteTertiaire : set.texte;
  return (
    <Touchable
      accessibilityLabel={
        verrouillee ? t('refonte.issue.fermeeA11y', { issue: libelle }) : [libelle, ecrite].filter(Boolean).join(', ')
      }
      accessibilityRole="radio"
      accessibilityState={{ selected: choisie, disabled: verrouillee }}
      containerStyle={styles.place}
      disabled={verrouillee}
      onPress={onPress}
      style={[styles.option, choisie ? styleIssueChoisie(set) : issueAuRepos(set, 'transparent')]}
    >
      <View style={styles.nom}>
        {verrouillee ? <Icon color={set.texteTertiaire} name="lock-closed-outline" size={13} /> : null}
        <TexteR couleur={choisie ? set.vertTexte : encre} numberOfLines={1} style={styles.libelle} typo="corpsFort">
          {libelle}
        </TexteR>
      </View>
      {ecrite ? (
        <TexteR couleur={choisie ? set.vertTexte : set.texteSecondaire} typo={choisie ? 'corpsGras' : 'corpsFort'}>
          {ecrite}
        </TexteR>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', gap: ESPACES.m },
  place: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0 },
  option: { ...barre, justifyContent: 'space-between', height: HAUTEURS.issue },
  nom: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES.xs },
  libelle: { flexShrink: 1 },
});
