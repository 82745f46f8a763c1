import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { contour } from '#/design/tokens/surfaceStyles';
import type { StatusAuthor, StatusType } from '#/features/status/status';
import type { ApercuStatut } from '#/features/status/statusPreviews';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { Icon } from '#/ui/icon/Icon';
import { HaloAnneau, type HaloAnneauProps } from './HaloAnneau';
import { RingPreview } from './RingPreview';
import { geometrie, TAILLE_TRAY, tailleDuBadge, typeBadgeIcon } from './ringLook';

export interface RingDrawingProps extends HaloAnneauProps {
  author: StatusAuthor;
  latestType?: StatusType | undefined;
  /** Takes the place of the photo. */
  apercu?: ApercuStatut | null;
  /** False leaves the dial to a `HaloAnneau` of the caller's. */
  halo?: boolean;
}

/** A status ring that takes no touch and says nothing: what holds it answers for it. */
export function RingDrawing({ author, latestType, apercu = null, halo = true, ...dial }: RingDrawingProps) {
  const { taille = TAILLE_TRAY, avatar, echelleBande = 1 } = dial;
  const { page } = useRefonteV2();
  const { centre, affleurant } = geometrie(taille, avatar, echelleBande);
  const disque = affleurant ? taille - 4 * echelleBande : centre;
  const badge = typeBadgeIcon(latestType, apercu);
  return (
    <View aria-hidden style={[styles.centre, styles.inerte, { width: taille, height: taille }]} testID="anneau-statut">
      {halo ? <HaloAnneau {...dial} /> : null}
      <View
        style={[
          styles.centre,
          styles.disque,
          { width: disque, height: disque },
          affleurant && { backgroundColor: page },
        ]}
      >
        {apercu ? (
          <RingPreview apercu={apercu} taille={centre} />
        ) : (
          <AvatarR
            identifiant={author.id}
            photoUrl={author.avatarUrl ?? null}
            pseudo={author.username}
            taille={centre}
          />
        )}
      </View>
      {badge ? (
        <View style={styles.coin} testID="anneau-badge-type">
          <RingBadge glyphe={0.55} icone={badge} taille={taille} />
        </View>
      ) : null}
    </View>
  );
}

interface RingBadgeProps {
  icone: string;
  /** Of the ring. */
  taille: number;
  /** The icon's share of the badge. */
  glyphe: number;
}

export function RingBadge({ icone, taille, glyphe }: RingBadgeProps) {
  const { encre, surEncre, page } = useRefonteV2();
  const cote = tailleDuBadge(taille);
  return (
    <View style={[styles.centre, styles.rond, contour(page, 2), { width: cote, height: cote, backgroundColor: encre }]}>
      <Icon color={surEncre} name={icone} size={Math.round(glyphe * cote)} />
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center' },
  inerte: { pointerEvents: 'none' },
  disque: { position: 'absolute', borderRadius: RAYONS_V2.rond },
  coin: { position: 'absolute', right: 0, bottom: 0 },
  rond: { borderRadius: RAYONS_V2.rond },
});
