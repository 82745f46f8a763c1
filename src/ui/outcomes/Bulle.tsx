import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import type { TintValue } from '#/design/color/outcomeInks';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { margeTactile } from '#/ui/button/buttonLook';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { couleursDeBulle, partBornee, TAILLES_DE_BULLE, type TailleDeBulle } from './bubbleLook';
import { EtiquetteToi } from './EtiquetteToi';
import { type JoueurPerche, PercheAvatars } from './PercheAvatars';

export interface EntreeIssue {
  code: string;
  libelle: string;
  /** In percent. */
  part?: number | null;
  /** Said by the screen reader alone. */
  mention?: string;
  joueurs?: readonly JoueurPerche[];
}

interface Props extends EntreeIssue {
  choisie: boolean;
  forte: boolean;
  couleur: TintValue | null;
  toi: boolean;
  taille: TailleDeBulle;
  anneauPerche: string;
  immobile?: boolean;
  onPress?: () => void;
}

export function Bulle({
  code,
  libelle,
  part,
  mention,
  joueurs,
  choisie,
  forte,
  couleur,
  toi,
  taille,
  anneauPerche,
  immobile,
  onPress,
}: Props) {
  const set = useRefonteV2();
  const { t } = useTranslation();
  const tresGrand = useTexteTresGrand();
  const { fond, encre } = couleursDeBulle(forte, couleur, set);
  const mesures = TAILLES_DE_BULLE[taille];
  const written = formatPct(partBornee(part));
  const spoken = [libelle, written, toi && t('refonteV2.issue.toi'), mention].filter(Boolean).join(', ');

  const look = [
    styles.body,
    { backgroundColor: fond, minHeight: mesures.hauteur, paddingHorizontal: mesures.rembourrage },
  ];
  const testID = `bulle-issue-${code}`;
  const name = (
    <TexteV2 couleur={encre} numberOfLines={tresGrand ? 3 : 2} style={styles.name} typo={mesures.libelle}>
      {libelle}
    </TexteV2>
  );
  const content = (
    <>
      {toi ? (
        <View style={styles.label}>
          {name}
          <EtiquetteToi />
        </View>
      ) : (
        name
      )}
      <TexteV2 couleur={encre} typo={mesures.part}>
        {written}
      </TexteV2>
    </>
  );

  return (
    <View style={styles.slot}>
      {onPress ? (
        <Touchable
          accessibilityLabel={spoken}
          accessibilityState={{ selected: choisie }}
          containerStyle={styles.fill}
          hitSlop={margeTactile(mesures.hauteur)}
          onPress={onPress}
          style={look}
          testID={testID}
        >
          {content}
        </Touchable>
      ) : (
        <View accessibilityLabel={spoken} accessible style={look} testID={testID}>
          {content}
        </View>
      )}
      {joueurs?.length ? <PercheAvatars anneau={anneauPerche} immobile={immobile} joueurs={joueurs} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0 },
  fill: { flexGrow: 1 },
  body: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingVertical: ESPACES_V2.xs,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  label: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: ESPACES_V2.s },
  name: { flexShrink: 1 },
});
