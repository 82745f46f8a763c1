import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { couleursDeCamp } from '#/design/color/couleursDeCamp';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useContrasteAccru } from '#/design/theme/systemSettings';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { COMPOSANTS_V2, ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { EventOutcome } from '#/features/events/event';
import { margeTactile } from '#/ui/button/buttonLook';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { EtiquetteToi } from '#/ui/outcomes/EtiquetteToi';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

export type AllureDeBulle = 'gagnante' | 'eteinte' | 'position' | 'libre';

interface BulleGrandeProps {
  issue: Pick<EventOutcome, 'code' | 'label' | 'iconUrl' | 'percentage'>;
  /** Its place among the outcomes, from 0. */
  rang: number;
  sousLigne: string;
  allure: AllureDeBulle;
  /** Why it can't be chosen. */
  verrou?: string | null;
  onPress?: (() => void) | undefined;
  accessibilityLabel: string;
}

const ICONE = 28;

function couleurs(allure: AllureDeBulle, rang: number, p: RefonteV2Colors, contraste: boolean) {
  if (allure === 'gagnante') return { fond: p.encre, encre: p.surEncre, suite: p.surEncre };
  if (allure === 'eteinte') {
    return { fond: p.secondaire, encre: p.texteTertiaire, suite: p.sombre ? p.texteSecondaire : p.texteTertiaire };
  }
  const camp = couleursDeCamp(rang, p, 'repos', contraste);
  return { ...camp, suite: camp.encre };
}

/** One outcome with its share, its stakes and what it is to the member. */
export function BulleGrande(props: BulleGrandeProps) {
  const { issue, rang, sousLigne, allure, verrou, onPress, accessibilityLabel } = props;
  const p = useRefonteV2();
  const lignes = useTexteTresGrand() ? undefined : 1;
  const { fond, encre, suite } = couleurs(allure, rang, p, useContrasteAccru());
  const testID = `bulle-grande-${issue.code}`;
  const corps = (
    <View style={[styles.bulle, { backgroundColor: fond }]}>
      {allure === 'gagnante' ? <Icon color={encre} name="checkmark" size={18} weight="bold" /> : null}
      {issue.iconUrl ? (
        <OptimizedImage borderRadius={RAYONS_V2.pastille} decodeWidth={ICONE} size={ICONE} uri={issue.iconUrl} />
      ) : null}
      <View style={styles.textes}>
        <View style={styles.tete}>
          <TexteV2 couleur={encre} numberOfLines={lignes} style={styles.retreci} typo="issueMoyenne">
            {issue.label}
          </TexteV2>
          {allure === 'position' ? <EtiquetteToi /> : null}
        </View>
        <View style={styles.tete}>
          {verrou ? <Icon color={p.texteTertiaire} name="lock-closed-outline" size={12} /> : null}
          <TexteV2
            couleur={verrou ? p.texteTertiaire : suite}
            numberOfLines={lignes}
            style={[styles.retreci, styles.chiffres]}
            typo="metaFort"
          >
            {verrou ?? sousLigne}
          </TexteV2>
        </View>
      </View>
      <TexteV2 couleur={encre} typo="partMoyenne">
        {issue.percentage === null ? '—' : formatPct(issue.percentage)}
      </TexteV2>
    </View>
  );
  if (!onPress) {
    return (
      <View accessibilityLabel={accessibilityLabel} accessible testID={testID}>
        {corps}
      </View>
    );
  }
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ selected: allure === 'position' }}
      hitSlop={margeTactile(HAUTEURS_V2.bulleGrande)}
      onPress={() => onPress()}
      testID={testID}
    >
      {corps}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bulle: {
    minHeight: HAUTEURS_V2.bulleGrande,
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.ml,
    paddingVertical: ESPACES_V2.m,
    paddingHorizontal: COMPOSANTS_V2.bulles.rembourrageGrand,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  textes: { flex: 1 },
  tete: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.s },
  retreci: { flexShrink: 1 },
  chiffres: { fontVariant: ['tabular-nums'] },
});
