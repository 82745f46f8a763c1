import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { Notification } from '#/core/notifications/mergeNotifications';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import type { Challenge } from '#/features/social/challenges/challenge';
import type { FriendRequest } from '#/features/social/friends/friend';
import type { Answer } from '#/features/social/friends/friendsApi';
import type { RowProps } from '#/ui/lists/LongList';
import { TexteV2 } from '#/ui/text/TexteV2';
import { CarteAmiATraiter, CarteDefiATraiter } from './cardsToHandle';
import type { NotificationListItem } from './listItems';
import { RangeeActivite } from './RangeeActivite';

export interface RowActions {
  maintenant: number;
  /** The groups whose earlier notifications are shown. */
  openIds: ReadonlySet<string>;
  /** The challenges whose acceptance is on its way. */
  beingAccepted: readonly string[];
  onOuvrir: (notification: Notification) => void;
  onBasculer: (id: string) => void;
  onAccepter: (defi: Challenge) => void;
  onRefuser: (defi: Challenge) => void;
  onRepondre: (demande: FriendRequest, action: Answer) => void;
}

function Title({ text, compte, above }: { text: string; compte?: number; above: number }) {
  const { texteTertiaire } = useRefonteV2();
  return (
    <View style={[styles.title, { paddingTop: above }]}>
      <TexteV2 accessibilityRole="header" couleur={texteTertiaire} typo="libelle">
        {text}
      </TexteV2>
      {compte ? (
        <TexteV2 couleur={texteTertiaire} testID="notifications-a-traiter-compte" typo="meta">
          {compte}
        </TexteV2>
      ) : null}
    </View>
  );
}

export const ListRow = memo(function ListRow({ item, shared }: RowProps<NotificationListItem, RowActions>) {
  const { t } = useTranslation();
  switch (item.genre) {
    case 'traiter':
      return <Title above={ESPACES_V2.m} compte={item.compte} text={t('refonte.notifications.aTraiter')} />;
    case 'jour':
      return <Title above={item.premier ? ESPACES_V2.lx : ESPACES_V2.l} text={t(`refonte.date.${item.jour}`)} />;
    case 'defi':
      return (
        <View style={!item.premier && styles.following}>
          <CarteDefiATraiter
            defi={item.defi}
            enCours={shared.beingAccepted.includes(item.defi.id)}
            maintenant={shared.maintenant}
            onAccepter={shared.onAccepter}
            onRefuser={shared.onRefuser}
            testID={`a-traiter-defi-${item.defi.id}`}
          />
        </View>
      );
    case 'ami':
      return (
        <View style={!item.premier && styles.following}>
          <CarteAmiATraiter
            demande={item.demande}
            onRepondre={shared.onRepondre}
            testID={`a-traiter-ami-${item.demande.id}`}
          />
        </View>
      );
    case 'groupe':
      return (
        <RangeeActivite
          heure={item.heure}
          notification={item.tete}
          onBasculer={shared.onBasculer}
          onOuvrir={shared.onOuvrir}
          ouverte={shared.openIds.has(item.key)}
          pres={item.pres}
          suite={item.suite}
        />
      );
  }
});

const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: MESURES_V2.marge,
    paddingBottom: ESPACES_V2.m,
  },
  following: { paddingTop: ESPACES_V2.m },
});
