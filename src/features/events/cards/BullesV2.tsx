import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import type { IssueAffichee } from '#/features/events/model/outcomesShown';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { BoutonCampV2, type TailleDesCamps } from './BoutonCampV2';
import type { CampProps } from './campV2';
import type { JoueurAvatar } from './PileV2';
import { RangeeIssueV2 } from './RangeeIssueV2';
import { campsCourts, issuesMontrees } from './shownOutcomes';

/** By outcome code. */
export type Perches = Partial<Record<string, readonly JoueurAvatar[]>>;

interface BullesV2Props {
  /** In display order; perhaps a part of all outcomes. */
  issues: readonly IssueAffichee[];
  /** How many outcomes the event has. */
  total?: number;
  taille?: TailleDesCamps;
  /** The outcome that the member backs. */
  toi?: string | null;
  perches?: Perches | null;
  anneauPerche?: string;
  /** Without it the outcomes can be read, not pressed. */
  onParier?: (code: string) => void;
  onPlus?: () => void;
  montrerPlus?: boolean;
  /** How many outcomes at most stand below each other. */
  rangees?: number;
  style?: StyleProp<ViewStyle>;
}

const PERSONNE: readonly JoueurAvatar[] = [];

export const aDesPerches = (issues: readonly IssueAffichee[], perches: Perches | null | undefined) =>
  issues.some(({ code }) => perches?.[code]?.length);

/** The outcomes of an event: two sides face to face, or the leading ones below each other. */
export function BullesV2({
  issues,
  total: connu,
  taille = 'normale',
  toi,
  perches,
  anneauPerche,
  onParier,
  onPlus,
  montrerPlus = true,
  rangees,
  style,
}: BullesV2Props) {
  const { t } = useTranslation();
  if (issues.length === 0) return null;
  const total = connu ?? issues.length;
  const camp = (issue: IssueAffichee, rang: number) => ({
    issue,
    rang,
    toi: issue.code === toi,
    joueurs: perches?.[issue.code] ?? PERSONNE,
    anneauPerche,
    t,
    onPress: onParier && (() => onParier(issue.code)),
  });

  if (campsCourts(issues, total)) {
    return (
      <View style={[styles.camps, aDesPerches(issues, perches) && styles.sousLesPerches, style]}>
        {issues.map((issue, rang) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: in a recycled row the next outcomes take the same views.
          <BoutonCampV2 {...camp(issue, rang)} key={rang} taille={taille} />
        ))}
      </View>
    );
  }
  const montrees = issuesMontrees(issues, rangees);
  const reste = montrerPlus ? total - montrees.length : 0;
  return (
    <View style={[styles.rangees, style]}>
      {montrees.map((issue, rang) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: in a recycled row the next outcomes take the same views.
        <RangeeIssueV2 {...camp(issue, rang)} key={rang} />
      ))}
      {reste > 0 ? <AutresIssues count={reste} onPress={onPlus} t={t} /> : null}
    </View>
  );
}

const ZONE_DES_AUTRES = { top: 13, bottom: 13 };

function AutresIssues({ count, onPress, t }: Pick<CampProps, 'onPress' | 't'> & { count: number }) {
  const { texteSecondaire } = useRefonteV2();
  const texte = (
    <TexteV2 couleur={texteSecondaire} typo="metaFort">
      {t('refonteV2.issue.enPlus', { count })}
    </TexteV2>
  );
  if (!onPress) return <View style={styles.autres}>{texte}</View>;
  return (
    <Touchable
      accessibilityLabel={t('refonteV2.issue.enPlusA11y', { count })}
      flat
      style={styles.autres}
      hitSlop={ZONE_DES_AUTRES}
      noScale
      onPress={() => onPress()}
    >
      {texte}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  camps: { flexDirection: 'row', gap: COMPOSANTS_V2.bulles.ecart },
  sousLesPerches: { marginTop: COMPOSANTS_V2.perche.remontee },
  // Rows are higher than what one sees of them.
  rangees: { marginBottom: -ESPACES_V2.s },
  autres: { alignSelf: 'flex-start', marginVertical: ESPACES_V2.m },
});
