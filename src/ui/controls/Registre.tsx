import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import type { RoleV2 } from '#/design/tokens/textRoles';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { PointsDeConduite } from './PointsDeConduite';

export interface LigneDeRegistre {
  libelle: string;
  /** Already written as it is shown. */
  valeur: string;
  /** What a screen reader says instead. */
  valeurLue?: string;
  /** Stands apart from the lines above it. */
  total?: boolean;
  fort?: boolean;
  gain?: boolean;
}

type Variante = 'conduite' | 'releve';

interface RegistreProps {
  lignes: readonly LigneDeRegistre[];
  variante?: Variante;
  /** Lets a long value go below its label under very large text, where the leader can be missed. */
  aLaLigneEnTresGrand?: boolean;
  style?: StyleProp<ViewStyle>;
}

const TYPOS: Record<Variante, { libelle: RoleV2; valeur: RoleV2 }> = {
  conduite: { libelle: 'corpsSerre', valeur: 'corpsSerreGras' },
  releve: { libelle: 'corps', valeur: 'corps' },
};

interface LigneProps {
  ligne: LigneDeRegistre;
  variante: Variante;
  separee: boolean;
  passeALaLigne: boolean;
}

function Ligne({
  ligne: { libelle, valeur, valeurLue = valeur, fort, gain },
  variante,
  separee,
  passeALaLigne,
}: LigneProps) {
  const set = useRefonteV2();
  const { t } = useTranslation();
  const typo = TYPOS[variante];
  const rangee = [styles.ligne, styles[variante], passeALaLigne && styles.passeALaLigne];
  const textes = (
    <>
      <TexteV2 couleur={set.texteSecondaire} style={styles.libelle} typo={typo.libelle}>
        {libelle}
      </TexteV2>
      {variante === 'conduite' && !passeALaLigne ? <PointsDeConduite /> : null}
      <TexteV2
        couleur={gain ? set.vertTexte : set.texte}
        style={!passeALaLigne && styles.valeur}
        typo={fort ? 'gainPossible' : typo.valeur}
      >
        {valeur}
      </TexteV2>
    </>
  );
  // Only a frame with a height of its own has a row to centre.
  const centree = variante === 'releve';
  return (
    <View
      accessibilityLabel={t('refonte.pari.optionA11y', { libelle, valeur: valeurLue })}
      accessible
      style={[
        styles[`cadre_${variante}`],
        !centree && rangee,
        separee && filet(set.filet, 'haut'),
        separee && variante === 'releve' && styles.total,
      ]}
    >
      {centree ? <View style={rangee}>{textes}</View> : textes}
    </View>
  );
}

/** Labels and their values, as on a receipt. */
export function Registre({ lignes, variante = 'conduite', aLaLigneEnTresGrand = false, style }: RegistreProps) {
  const tresGrand = useTexteTresGrand();
  const passeALaLigne = tresGrand && (variante === 'releve' || aLaLigneEnTresGrand);
  return (
    <View style={style}>
      {lignes.map((ligne, index) => (
        <Ligne
          // biome-ignore lint/suspicious/noArrayIndexKey: two lines may say the same, and none keeps a state.
          key={index}
          ligne={ligne}
          passeALaLigne={passeALaLigne}
          separee={ligne.total === true && index > 0}
          variante={variante}
        />
      ))}
    </View>
  );
}

const { rembourrage, hauteurReleve } = COMPOSANTS_V2.registre;

const styles = StyleSheet.create({
  cadre_conduite: { paddingVertical: rembourrage },
  cadre_releve: { minHeight: hauteurReleve, paddingVertical: ESPACES_V2.xs, justifyContent: 'center' },
  ligne: { flexDirection: 'row', alignItems: 'baseline' },
  conduite: { columnGap: ESPACES_V2.m },
  releve: { columnGap: ESPACES_V2.l, justifyContent: 'space-between' },
  passeALaLigne: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: ESPACES_V2.micro },
  total: { marginTop: ESPACES_V2.m, paddingTop: ESPACES_V2.m },
  libelle: { flexShrink: 1 },
  valeur: { flexShrink: 0, maxWidth: '75%' },
});
