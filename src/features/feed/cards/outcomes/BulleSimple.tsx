import { StyleSheet } from 'react-native';
import { couleursDeCamp } from '#/design/color/couleursDeCamp';
import { bulleDIssue, type TintValue } from '#/design/color/outcomeInks';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { useTheme } from '#/design/theme/useTheme';
import { COMPOSANTS_V2, ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { IssueDuFil } from '#/features/feed/cards/model/issuesDuFil';
import { joindreLecture, partEcrite } from '#/features/feed/cards/model/position';
import { Appui } from '#/features/feed/cards/parts/Appui';
import { margeTactile } from '#/ui/button/buttonLook';
import { TAILLES_DE_BULLE } from '#/ui/outcomes/bubbleLook';
import { type JoueurPerche, PercheAvatars } from '#/ui/outcomes/PercheAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

interface Props {
  issue: IssueDuFil;
  joueurs: readonly JoueurPerche[];
  /** The colour of the surface behind. */
  anneau: string;
  onPress?: () => void;
  /** A row of its own, rather than half of one. */
  pleine: boolean;
  compacte: boolean;
  couleur: TintValue | null;
  /** Its place among two sides, whose colour it then wears. */
  camp?: number;
  /** Said by the screen reader alone. */
  mention: string | null;
}

export function BulleSimple({ issue, joueurs, anneau, onPress, pleine, compacte, couleur, camp, mention }: Props) {
  const p = useRefonteV2();
  const { contrasteAccru } = useTheme();
  const tresGrand = useTexteTresGrand();
  const mesures = TAILLES_DE_BULLE[compacte ? 'compacte' : 'normale'];
  const sansTeinte =
    camp === undefined ? { fond: p.secondaire, encre: p.texte } : couleursDeCamp(camp, p, 'repos', contrasteAccru);
  const { fond, encre } = bulleDIssue(couleur, p) ?? sansTeinte;
  const part = partEcrite(issue);
  const perchee = joueurs.length > 0;

  return (
    <Appui
      hitSlop={margeTactile(mesures.hauteur)}
      libelle={joindreLecture([issue.libelle, part, mention])}
      onPress={onPress}
      style={[
        styles.bulle,
        pleine ? perchee && styles.perchee : styles.moitie,
        { backgroundColor: fond, minHeight: mesures.hauteur, paddingHorizontal: mesures.rembourrage },
      ]}
      testID={`bulle-issue-${issue.code}`}
    >
      <TexteV2 couleur={encre} numberOfLines={tresGrand ? 3 : 2} style={styles.libelle} typo={mesures.libelle}>
        {issue.libelle}
      </TexteV2>
      {part ? (
        <TexteV2 couleur={encre} typo={mesures.part}>
          {part}
        </TexteV2>
      ) : null}
      {perchee ? <PercheAvatars anneau={anneau} immobile joueurs={joueurs} /> : null}
    </Appui>
  );
}

const styles = StyleSheet.create({
  bulle: {
    flexDirection: 'row',
    alignItems: 'center',
    // For the member who is perched on it.
    justifyContent: 'center',
    gap: ESPACES_V2.m,
    paddingVertical: ESPACES_V2.m,
    borderRadius: RAYONS_V2.bulle,
    borderCurve: 'continuous',
  },
  moitie: { flex: 1, minWidth: 0 },
  perchee: { marginTop: COMPOSANTS_V2.perche.remontee },
  libelle: { flexGrow: 1, flexShrink: 1 },
});
