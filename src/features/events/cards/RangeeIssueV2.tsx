import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, HAUTEURS_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { margeTactile } from '#/ui/button/buttonLook';
import { EtiquetteToi } from '#/ui/outcomes/EtiquetteToi';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { type CampProps, useCouleursDeCamp } from './campV2';
import { IconeDIssue } from './IconeDIssue';
import { PileV2 } from './PileV2';
import { lectureDuCamp } from './shownOutcomes';

const HAUTEUR_PARIER = 30;
const PILE = 20;

/** An outcome whose name or number of rivals leaves no room for a button of its own. */
export function RangeeIssueV2({ issue, rang, toi, joueurs, anneauPerche, onPress, t }: CampProps) {
  const { carte } = useRefonteV2();
  const tresGrand = useTexteTresGrand();
  const { fond, encre } = useCouleursDeCamp(rang);
  const { code, libelle, part, iconUrl } = issue;
  const lue = lectureDuCamp(issue, t, toi);
  const seule = onPress ? null : { accessible: true, accessibilityLabel: lue };
  return (
    <View {...seule} style={[styles.rangee, tresGrand && styles.surDeuxLignes]} testID={`rangee-issue-${code}`}>
      <View
        aria-hidden={onPress && true}
        importantForAccessibility="no-hide-descendants"
        style={[styles.textes, tresGrand && styles.pleine]}
      >
        {iconUrl ? <IconeDIssue uri={iconUrl} /> : null}
        <TexteV2 numberOfLines={2} style={styles.libelle} typo="issue">
          {libelle}
        </TexteV2>
        {toi ? <EtiquetteToi /> : null}
        {joueurs.length > 0 ? (
          <View style={styles.aDroite}>
            <PileV2 anneau={anneauPerche ?? carte} joueurs={joueurs} taille={PILE} />
          </View>
        ) : null}
        <TexteV2 style={joueurs.length === 0 && styles.aDroite} typo="issueGras">
          {part === null ? '—' : formatPct(part)}
        </TexteV2>
      </View>
      {onPress ? (
        <Touchable
          accessibilityLabel={lue}
          flat
          hitSlop={margeTactile(HAUTEUR_PARIER)}
          onPress={onPress}
          style={[styles.parier, { backgroundColor: fond }]}
          testID={`parier-${code}`}
        >
          <TexteV2 couleur={encre} typo="metaGras">
            {t('refonteV2.issue.parier')}
          </TexteV2>
        </Touchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  rangee: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, minHeight: HAUTEURS_V2.bulle },
  surDeuxLignes: { flexWrap: 'wrap', rowGap: ESPACES_V2.xs, paddingVertical: ESPACES_V2.m },
  pleine: { flexBasis: '100%' },
  textes: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.m },
  aDroite: { marginLeft: 'auto', flexShrink: 0 },
  libelle: { flexShrink: 1 },
  parier: {
    minHeight: HAUTEUR_PARIER,
    justifyContent: 'center',
    paddingHorizontal: ESPACES_V2.ml,
    borderRadius: RAYONS_V2.vignette,
    borderCurve: 'continuous',
  },
});
