import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { filet } from '#/design/tokens/surfaceStyles';
import type { GroupMember } from '#/features/leagues/group';
import { cardPiece, cardStyles } from '#/features/leagues/page/kit/cardStyles';
import { joinParts } from '#/features/leagues/page/kit/wordings';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { PastilleV2 } from '#/ui/controls/PastilleV2';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { roleLabel } from './memberActions';

interface Props {
  membre: GroupMember;
  premiere?: boolean;
  derniere?: boolean;
  /** The member's own row can't be pressed. */
  estMoi: boolean;
  onPress: (membre: GroupMember) => void;
  /** Draws its own piece of card. */
  cadre?: boolean;
  detail?: string | undefined;
}

export const RangeeMembre = memo(function RangeeMembre(props: Props) {
  const { membre, premiere = false, derniere = false, estMoi, onPress, cadre = true, detail } = props;
  const { userId, username, avatarUrl } = membre;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const lines = useTexteTresGrand() ? 2 : 1;
  const role = roleLabel(membre.role, t);
  const row = {
    accessibilityLabel: joinParts(', ', username, role, detail),
    style: [cardStyles.listRow, !premiere && filet(p.filet, 'haut')],
    children: (
      <>
        <AvatarR identifiant={userId} photoUrl={avatarUrl} pseudo={username} taille={40} />
        <View style={styles.texts}>
          <TexteV2 numberOfLines={lines} style={styles.name} typo="titreCarte">
            {username}
          </TexteV2>
          {role ? <PastilleV2 libelle={role} /> : null}
          {detail ? (
            <TexteV2 couleur={p.texteSecondaire} testID={`membre-detail-${userId}`} typo="corpsSerre">
              {detail}
            </TexteV2>
          ) : null}
        </View>
        {estMoi ? null : <Icon color={p.texteTertiaire} name="chevron-forward" size={16} />}
      </>
    ),
  };
  const drawn = estMoi ? (
    <View {...row} accessible />
  ) : (
    <Touchable {...row} flat onPress={() => onPress(membre)} scale="subtle" testID={`ligue-membre-${userId}`} />
  );
  return cadre ? <View style={cardPiece(p.carte, premiere, derniere)}>{drawn}</View> : drawn;
});

const styles = StyleSheet.create({
  // The role and the detail go under a name that would be cut beside them.
  texts: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: ESPACES_V2.m,
    rowGap: ESPACES_V2.xs,
  },
  name: { flexGrow: 1, flexShrink: 1 },
});
