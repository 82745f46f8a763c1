import { StyleSheet, type ViewStyle } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import { libelleCompte } from './cible';
import { MESURES_SEGMENTS } from './geometrieCurseur';
import { nombreLu } from './texteLu';

export interface OptionDeSegments {
  cle: string;
  libelle: string;
  /** What a screen reader says instead of the label. */
  libelleLu?: string;
  compte?: number | undefined;
  desactive?: boolean;
}

export type RoleDeSegments = 'onglets' | 'choix';

interface SegmentV2Props {
  option: OptionDeSegments;
  choisi: boolean;
  role: RoleDeSegments;
  desactive: boolean;
  serres: boolean | 'moyen';
  compact: boolean;
  selonContenu: boolean;
  /** What marks the chosen one, where no cursor does. */
  marque: ViewStyle | undefined;
  onPress: () => void;
  testID: string | undefined;
}

const REMBOURRAGES = { large: ESPACES_V2.m, moyen: ESPACES_V2.s, serre: ESPACES_V2.xs };
const rembourrage = (serres: boolean | 'moyen') => {
  if (serres === 'moyen') return REMBOURRAGES.moyen;
  return serres ? REMBOURRAGES.serre : REMBOURRAGES.large;
};

/** Without a label of its own, a tab is read by its text. */
function libelleDit({ libelle, libelleLu, compte }: OptionDeSegments, role: RoleDeSegments) {
  if (compte === undefined && role === 'onglets') return libelleLu;
  return libelleCompte(libelleLu ?? libelle, compte === undefined ? undefined : nombreLu(compte));
}

export function SegmentV2(props: SegmentV2Props) {
  const { option, choisi, role, serres, compact, selonContenu, marque, onPress, testID } = props;
  const set = useRefonteV2();
  const desactive = props.desactive || option.desactive === true;
  const { hauteur, rayon, margeTactile } = MESURES_SEGMENTS[compact ? 'compact' : 'normal'];
  const etat = role === 'choix' ? { checked: choisi } : undefined;
  const libre = option.desactive ? set.desactive : set.texteSecondaire;

  return (
    <Touchable
      accessibilityLabel={libelleDit(option, role)}
      accessibilityRole={role === 'choix' ? 'radio' : 'tab'}
      accessibilityState={{ selected: choisi, disabled: desactive, ...etat }}
      containerStyle={selonContenu ? styles.selonContenu : styles.part}
      disabled={desactive}
      hitSlop={{ top: margeTactile, bottom: margeTactile }}
      noScale
      onPress={desactive ? undefined : onPress}
      style={[
        styles.segment,
        { minHeight: hauteur, borderRadius: rayon, paddingHorizontal: rembourrage(serres) },
        choisi && marque,
      ]}
      testID={testID}
    >
      <TexteV2
        align="center"
        couleur={choisi ? set.texte : libre}
        numberOfLines={2}
        typo={choisi ? 'puceChoisie' : 'puce'}
      >
        {option.libelle}
        {option.compte === undefined ? null : (
          <TexteV2 couleur={set.texteTertiaire} typo="petit">{` ${formatNombre(option.compte)}`}</TexteV2>
        )}
      </TexteV2>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  part: { flex: 1 },
  selonContenu: { flexGrow: 1 },
  // As high as its neighbour with two lines.
  segment: {
    flexGrow: 1,
    paddingVertical: ESPACES_V2.xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderCurve: 'continuous',
  },
});
