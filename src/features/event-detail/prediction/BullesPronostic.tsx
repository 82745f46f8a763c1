import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { bulleDIssue, teinteDePronostic } from '#/design/color/outcomeInks';
import type { TintTable } from '#/design/images/outcomeTints';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { margeTactile } from '#/ui/button/buttonLook';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import type { IssueDePronostic } from './predictionState';

export interface ChoixDePronostic {
  issues: readonly IssueDePronostic[];
  choisie: string | null;
  desactive: boolean;
  onChoisir: (code: string) => void;
}

export function useLectureDuRadio({ choisie, desactive }: Pick<ChoixDePronostic, 'choisie' | 'desactive'>) {
  const { t } = useTranslation();
  return ({ code, libelle, part }: IssueDePronostic) => ({
    accessibilityLabel: libelle,
    accessibilityHint: part === null ? undefined : t('refonte.detail.prono.partA11y', { pct: formatPct(part) }),
    accessibilityRole: 'radio' as const,
    accessibilityState: { checked: code === choisie, selected: code === choisie, disabled: desactive },
    disabled: desactive,
    testID: `prono-bulle-${code}`,
  });
}

/** The two sides of an event, to be guessed between. */
export function BullesPronostic(props: ChoixDePronostic & { couleurs?: TintTable | undefined }) {
  const { issues, choisie, onChoisir, couleurs } = props;
  const p = useRefonteV2();
  const lue = useLectureDuRadio(props);
  const enPile = useTexteTresGrand();
  return (
    <View accessibilityRole="radiogroup" style={[styles.bulles, !enPile && styles.rangee]}>
      {issues.map((issue) => {
        const { code, libelle, part } = issue;
        const estChoisie = code === choisie;
        const teinte = bulleDIssue(teinteDePronostic(couleurs?.get(code), p), p);
        const typo = estChoisie ? 'issueGras' : 'issue';
        const fond = teinte?.fond ?? p.secondaire;
        return (
          <Touchable
            {...lue(issue)}
            containerStyle={!enPile && styles.part}
            hitSlop={margeTactile(HAUTEURS_V2.bulle)}
            key={code}
            onPress={() => onChoisir(code)}
            style={[styles.bulle, { backgroundColor: fond, borderColor: estChoisie ? p.texte : fond }]}
          >
            {estChoisie ? <Icon color={teinte?.encre ?? p.texte} name="checkmark" size={16} weight="bold" /> : null}
            <TexteV2 couleur={teinte?.encre} numberOfLines={1} style={styles.libelle} typo={typo}>
              {libelle}
            </TexteV2>
            {part === null ? null : (
              <TexteV2 couleur={teinte?.encre} typo="issueGras">
                {formatPct(part)}
              </TexteV2>
            )}
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bulles: { gap: COMPOSANTS_V2.bulles.ecart },
  rangee: { flexDirection: 'row' },
  part: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0 },
  bulle: {
    minHeight: HAUTEURS_V2.bulle,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    paddingHorizontal: COMPOSANTS_V2.bulles.rembourrage,
    borderWidth: 1.5,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
  },
  libelle: { flex: 1 },
});
