import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatPct } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import type { BettorsBySide, LeagueBettor } from '#/features/leagues/figures';
import { cardStyles } from '#/features/leagues/page/kit/cardStyles';
import { PileAvatars } from '#/ui/avatars/PileAvatars';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';

const PileParieurs = ({ parieurs, anneau }: { parieurs: readonly LeagueBettor[]; anneau: string }) =>
  parieurs.length === 0 ? null : (
    <View style={styles.faces}>
      <PileAvatars anneau={anneau} chevauchement={10} joueurs={parieurs} taille={24} />
    </View>
  );

interface SideProps {
  label: string;
  share: number;
  bettors: readonly LeagueBettor[];
  mirrored?: boolean;
}

function Side({ label, share, bettors, mirrored = false }: SideProps) {
  const p = useRefonteV2();
  return (
    <View style={[styles.side, mirrored && styles.mirrored]}>
      <PileParieurs anneau={p.carte} parieurs={bettors} />
      <TexteV2 couleur={p.texteSecondaire} numberOfLines={1} style={styles.label} typo="corpsSerre">
        {label}
      </TexteV2>
      <TexteV2 typo="partGrande">{formatPct(share)}</TexteV2>
    </View>
  );
}

const LEGEND_WIDTH = 200;
const SLIVER = 0.001;

/** Under the marker, unless it would leave the card there. */
function legendPlace(share: number) {
  if (share < 22) return { left: 0 };
  if (share > 78) return { right: 0 };
  return { left: `${share}%`, width: LEGEND_WIDTH, marginLeft: -LEGEND_WIDTH / 2, textAlign: 'center' } as const;
}

interface Props {
  labels: { a: string; b: string };
  parieurs: BettorsBySide;
  /** Shares of the first outcome, in whole percent. */
  league: number;
  everyone: number | null;
  barTestID: string;
}

/** How the league's stakes lie on the two outcomes, and where the community's do. */
export function LeagueSplit({ labels, parieurs, league, everyone, barTestID }: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const isLarge = useTexteTresGrand();
  return (
    <>
      <View style={[cardStyles.row, styles.sides, isLarge && cardStyles.stacked]}>
        <Side bettors={parieurs.a} label={labels.a} share={league} />
        <Side bettors={parieurs.b} label={labels.b} mirrored={!isLarge} share={100 - league} />
      </View>
      <View aria-hidden style={everyone === null || isLarge ? styles.zone : styles.zoneWithLegend} testID={barTestID}>
        <View style={styles.bar}>
          <View style={[styles.segment, { flexGrow: Math.max(league, SLIVER), backgroundColor: p.texte }]} />
          <View style={[styles.segment, { flexGrow: Math.max(100 - league, SLIVER), backgroundColor: p.piste }]} />
        </View>
        {everyone === null ? null : (
          <>
            <View style={[styles.marker, { left: `${everyone}%`, backgroundColor: p.texte, borderColor: p.carte }]} />
            <TexteV2
              couleur={p.texteSecondaire}
              numberOfLines={isLarge ? undefined : 1}
              style={isLarge ? styles.flowing : [styles.hanging, legendPlace(everyone)]}
              typo="meta"
            >
              {t('refonteV2.ligue.toutLeMonde', { part: formatPct(everyone) })}
            </TexteV2>
          </>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  // Three faces on each side leave just enough for « Oui » and « Non » on a narrow phone.
  sides: { justifyContent: 'space-between', gap: ESPACES_V2.m },
  side: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.xs },
  mirrored: { flexDirection: 'row-reverse' },
  label: { flexShrink: 1 },
  faces: { marginRight: 2 },
  zone: { paddingBottom: ESPACES_V2.micro },
  zoneWithLegend: { paddingBottom: 24 },
  bar: { flexDirection: 'row', gap: 2 },
  segment: { flexBasis: 0, height: 8, borderRadius: RAYONS_V2.rond },
  marker: { position: 'absolute', top: -5, width: 6, height: 18, marginLeft: -3, borderWidth: 2, borderRadius: 3 },
  hanging: { position: 'absolute', top: 14 },
  flowing: { marginTop: ESPACES_V2.m },
});
