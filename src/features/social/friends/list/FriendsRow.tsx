import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import type { FriendRequest } from '#/features/social/friends/friend';
import { bilanDe, type FriendBalance } from '#/features/social/friends/friendBalance';
import type { RowProps } from '#/ui/lists/LongList';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';
import type { ElementListeAmis } from './listItems';
import { type FriendActions, RangeeAmi } from './RangeeAmi';
import { RangeeDemande } from './RangeeDemande';

export interface SharedByRows {
  bilans: ReadonlyMap<string, FriendBalance>;
  bilanConnu: boolean;
  maintenant: number;
  actions: FriendActions;
  onRepondre: (demande: FriendRequest, accepts: boolean) => void;
  onReveal: (count: number) => void;
}

export const FriendsRow = memo(function FriendsRow({ item, shared }: RowProps<ElementListeAmis, SharedByRows>) {
  const { t } = useTranslation();
  const { texteSecondaire, texteTertiaire } = useRefonteV2();
  switch (item.type) {
    case 'titre':
      return (
        <View style={styles.title}>
          <TexteV2 accessibilityRole="header" couleur={texteTertiaire} typo="libelle">
            {item.gauche}
          </TexteV2>
          {item.droite ? (
            <TexteV2 couleur={texteTertiaire} typo="libelle">
              {item.droite}
            </TexteV2>
          ) : null}
        </View>
      );
    case 'ami':
      return (
        <RangeeAmi
          {...shared.actions}
          ami={item.ami}
          bilan={bilanDe(shared.bilans, item.ami.id)}
          bilanConnu={shared.bilanConnu}
          derniere={item.derniere}
          maintenant={shared.maintenant}
          premiere={item.premiere}
          presenceTitree={item.presenceTitree}
        />
      );
    case 'plus': {
      const label = t('refonte.amis.voirLesAutres', { count: item.reste });
      return (
        <Touchable accessibilityLabel={label} flat onPress={() => shared.onReveal(item.reste)} style={styles.more}>
          <TexteV2 align="center" couleur={texteSecondaire} typo="boutonPetit">
            {label}
          </TexteV2>
        </Touchable>
      );
    }
    case 'demande':
      return (
        <View style={item.premiere && styles.underTabs}>
          <RangeeDemande
            demande={item.demande}
            derniere={item.derniere}
            onRepondre={shared.onRepondre}
            premiere={item.premiere}
          />
        </View>
      );
  }
});

const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: ESPACES_V2.ml,
    paddingTop: ESPACES_V2.lx,
    paddingBottom: ESPACES_V2.m,
    paddingHorizontal: MESURES_V2.retraitTexte,
  },
  more: { justifyContent: 'center', minHeight: MESURES_V2.cible, marginTop: ESPACES_V2.xs },
  underTabs: { paddingTop: ESPACES_V2.lx },
});
