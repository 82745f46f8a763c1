import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import type { FriendRequest } from '#/features/social/friends/friend';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { BoutonV2 } from '#/ui/button/BoutonV2';
import { ProfileLink } from '#/ui/links/ProfileLink';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { groupFrame, ROW_AVATAR, rowStyles } from './groupFrame';
import type { PlaceInGroup } from './listItems';

interface Props extends PlaceInGroup {
  demande: FriendRequest;
  enCours?: boolean;
  onRepondre: (demande: FriendRequest, accepts: boolean) => void;
}

/** On a narrower screen the two buttons would leave no room for the name. */
const ROOM_FOR_ONE_LINE = 390;

const ANSWERS = [
  { name: 'refuser', variante: 'neutre', accepts: false },
  { name: 'accepter', variante: 'encre', accepts: true },
] as const;

export const RangeeDemande = memo(function RangeeDemande({ demande, enCours = false, onRepondre, ...place }: Props) {
  const { t } = useTranslation();
  const colours = useRefonteV2();
  const { width } = useWindowDimensions();
  const isStacked = useTexteTresGrand() || width < ROOM_FOR_ONE_LINE;
  const { id, from } = demande;
  const wish = t('refonte.amis.veutEtreAmi');
  return (
    <View style={[groupFrame(place, colours), rowStyles.padded, styles.apart, !isStacked && styles.row]}>
      <ProfileLink
        accessibilityLabel={`${from.username}, ${wish}`}
        memberId={from.id}
        style={[rowStyles.line, !isStacked && rowStyles.rest]}
        testID={`demande-${id}`}
      >
        <AvatarR identifiant={from.id} photoUrl={from.avatar} pseudo={from.username} taille={ROW_AVATAR} />
        <View style={rowStyles.rest}>
          <TexteV2 numberOfLines={isStacked ? 2 : 1} typo="titreCarte">
            {from.username}
          </TexteV2>
          <TexteV2 couleur={colours.texteTertiaire} numberOfLines={isStacked ? undefined : 2} typo="meta">
            {wish}
          </TexteV2>
        </View>
      </ProfileLink>
      <View style={[styles.row, styles.close]}>
        {ANSWERS.map(({ name, variante, accepts }) => (
          <BoutonV2
            accessibilityLabel={`${t(`refonte.amis.${name}`)}, ${from.username}`}
            desactive={enCours}
            key={name}
            libelle={t(`refonte.amis.${name}`)}
            onPress={() => onRepondre(demande, accepts)}
            part={isStacked ? 1 : undefined}
            taille="petit"
            testID={`demande-${name}-${id}`}
            variante={variante}
          />
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  apart: { gap: ESPACES_V2.m },
  close: { gap: ESPACES_V2.s },
});
