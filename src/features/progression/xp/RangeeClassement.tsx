import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { formatNombre } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { MESURES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import { EmblemeNiveau } from '#/features/progression/kit/EmblemeNiveau';
import { LIST_ROW, ROW_TEXTS } from '#/features/progression/kit/listRow';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { ProfileLink } from '#/ui/links/ProfileLink';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useAgrandissement, useTexteTresGrand } from '#/ui/text/textScale';
import { AFFICHER_XP_DES_AUTRES } from './displaySwitches';
import type { XpLeaderboardEntry } from './xpApi';

/** Two figures, so that the portraits of all rows stand in one line. */
const RANK_WIDTH = 22;

interface RangeeClassementProps {
  entree: XpLeaderboardEntry;
  moi: boolean;
  premiere: boolean;
  derniere: boolean;
}

export const RangeeClassement = memo(function RangeeClassement({
  entree,
  moi,
  premiere,
  derniere,
}: RangeeClassementProps) {
  const { t } = useTranslation();
  const set = useRefonteV2();
  const isVeryLarge = useTexteTresGrand();
  const minWidth = RANK_WIDTH * useAgrandissement();
  const { userId, username, avatarUrl, level, totalXP } = entree;
  const rank = formatNombre(entree.rank);
  const name = moi ? t('refonteV2.progression.toi') : username;
  const total = moi || AFFICHER_XP_DES_AUTRES ? t('refonteV2.progression.xpTotal', { n: formatNombre(totalXP) }) : null;
  const spoken = [
    t('xp.rangLu', { rang: rank }),
    name,
    total,
    t('refonte.missions.niveau', { n: formatNombre(level) }),
  ];
  return (
    <ProfileLink
      accessibilityLabel={spoken.filter(Boolean).join(', ')}
      memberId={moi ? null : userId}
      style={[
        styles.row,
        { backgroundColor: moi ? set.selection : set.carte },
        premiere ? styles.first : filet(set.filet, 'haut'),
        derniere && styles.last,
      ]}
      testID={moi ? 'xp-rang-moi' : 'xp-rang'}
    >
      <TexteV2 align="center" couleur={set.texteTertiaire} style={{ minWidth }} typo="corpsSerreFort">
        {rank}
      </TexteV2>
      <AvatarR identifiant={userId} initialeMin={TAILLE_MIN_V2} photoUrl={avatarUrl} pseudo={username} taille={40} />
      <View style={ROW_TEXTS}>
        <TexteV2 numberOfLines={isVeryLarge ? 2 : 1} typo="titreCarte">
          {name}
        </TexteV2>
        {total ? (
          <TexteV2 couleur={set.texteTertiaire} typo="meta">
            {total}
          </TexteV2>
        ) : null}
      </View>
      <EmblemeNiveau largeur={30} niveau={level} />
    </ProfileLink>
  );
});

const styles = StyleSheet.create({
  row: { ...LIST_ROW, marginHorizontal: MESURES_V2.marge },
  first: { borderTopLeftRadius: RAYONS_V2.groupe, borderTopRightRadius: RAYONS_V2.groupe },
  last: { borderBottomLeftRadius: RAYONS_V2.groupe, borderBottomRightRadius: RAYONS_V2.groupe },
});
