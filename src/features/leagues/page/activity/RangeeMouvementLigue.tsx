import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { filet } from '#/design/tokens/surfaceStyles';
import { TAILLE_MIN_V2 } from '#/design/tokens/textRoles';
import type { GroupActivityItem } from '#/features/leagues/activity';
import type { LeagueBettor } from '#/features/leagues/figures';
import { cardPiece, cardStyles } from '#/features/leagues/page/kit/cardStyles';
import { AvatarR } from '#/ui/avatars/AvatarR';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';
import { movementTexts } from './activityTexts';

const AVATAR = 32;

function AvatarMouvement({ id, pseudo, photoUrl }: Partial<LeagueBettor>) {
  const p = useRefonteV2();
  return id && pseudo ? (
    <AvatarR identifiant={id} initialeMin={TAILLE_MIN_V2} photoUrl={photoUrl} pseudo={pseudo} taille={AVATAR} />
  ) : (
    <View aria-hidden style={[styles.nobody, { backgroundColor: p.secondaire }]}>
      <Icon color={p.texteTertiaire} name="person-outline" size={16} />
    </View>
  );
}

interface Props {
  /** Already masked by the league's visibility. */
  mouvement: GroupActivityItem;
  premiere: boolean;
  derniere: boolean;
  maintenant: number;
  onPress: (eventId: string | undefined) => void;
}

export const RangeeMouvementLigue = memo(function RangeeMouvementLigue(props: Props) {
  const { mouvement, premiere, derniere, maintenant, onPress } = props;
  const { t } = useTranslation();
  const p = useRefonteV2();
  const isLarge = useTexteTresGrand();
  const { name, detail, face, about, spoken } = movementTexts(mouvement, maintenant, t);
  return (
    <View style={cardPiece(p.carte, premiere, derniere)}>
      <Touchable
        accessibilityLabel={spoken}
        flat
        onPress={() => onPress(mouvement.eventId)}
        scale="subtle"
        style={[cardStyles.listRow, !premiere && filet(p.filet, 'haut')]}
        testID={`activite-mouvement-${mouvement.id}`}
      >
        <AvatarMouvement {...face} />
        <View style={cardStyles.lines}>
          <TexteV2 couleur={p.texteSecondaire} numberOfLines={isLarge ? 4 : 2} typo="corpsSerre">
            <TexteV2 typo="corpsSerreGras">{name}</TexteV2>
            {detail && ` ${detail}`}
          </TexteV2>
          {about ? (
            <TexteV2 couleur={p.texteTertiaire} numberOfLines={isLarge ? 2 : 1} typo="meta">
              {about}
            </TexteV2>
          ) : null}
        </View>
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  nobody: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2, alignItems: 'center', justifyContent: 'center' },
});
