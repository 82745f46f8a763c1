import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { enPhrases } from '#/core/format/spoken';
import type { Notification } from '#/core/notifications/mergeNotifications';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { PuceXp } from '#/features/ceremonies/kit/PuceXp';
import type { NotificationLook } from '#/features/notifications/look/presentation';
import { TAILLE_VISUEL, VisuelNotification } from '#/features/notifications/look/VisuelNotification';
import { Icon } from '#/ui/icon/Icon';
import { TexteV2 } from '#/ui/text/TexteV2';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { Touchable } from '#/ui/touch/Touchable';

export const RETRAIT_TEXTE = ESPACES_V2.l + TAILLE_VISUEL + ESPACES_V2.l;

export interface NotificationFollowUp {
  notification: Notification;
  titre: string;
  heure: string;
}

type Open = (notification: Notification) => void;

function FollowUp({ line: { notification, titre, heure }, onOuvrir }: { line: NotificationFollowUp; onOuvrir: Open }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const { id, read } = notification;
  return (
    <Touchable
      accessibilityLabel={enPhrases(!read && t('refonte.notifications.nonLue'), titre, heure)}
      flat
      noScale
      onPress={() => onOuvrir(notification)}
      style={styles.below}
      testID={`notification-${id}`}
    >
      <TexteV2
        couleur={p.texteSecondaire}
        numberOfLines={useTexteTresGrand() ? undefined : 1}
        style={styles.fill}
        typo={read ? 'meta' : 'metaGras'}
      >
        {titre}
      </TexteV2>
      <TexteV2 couleur={p.texteTertiaire} typo="meta">
        {heure}
      </TexteV2>
    </Touchable>
  );
}

interface Props {
  /** The newest of its group. */
  notification: Notification;
  pres: NotificationLook;
  heure: string;
  onOuvrir: Open;
  suite?: readonly NotificationFollowUp[];
  ouverte?: boolean;
  onBasculer?: (id: string) => void;
}

export const RangeeActivite = memo(function RangeeActivite({
  notification,
  pres,
  heure,
  onOuvrir,
  suite = [],
  ouverte = false,
  onBasculer,
}: Props) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const isHuge = useTexteTresGrand();
  const { id, read } = notification;
  const { titre, corps, gain, xp, visuel } = pres;
  const reward = xp ? t('profile.succes.rewardXp', { xp }) : null;
  const more = t('refonte.notifications.misesAJour', { count: suite.length });
  return (
    <View style={!read && { backgroundColor: p.carte }}>
      <Touchable
        accessibilityHint={t('refonteV2.notifsCeremonies.ouvrirNotification')}
        accessibilityLabel={enPhrases(!read && t('refonte.notifications.nonLue'), titre, corps, gain, reward, heure)}
        flat
        noScale
        onPress={() => onOuvrir(notification)}
        style={styles.main}
        testID={`notification-${id}`}
      >
        <VisuelNotification surFond={!read} visuel={visuel} />
        <View style={styles.texts}>
          <View style={!isHuge && styles.firstLine}>
            <TexteV2
              couleur={read ? p.texteSecondaire : p.texte}
              numberOfLines={isHuge ? undefined : 2}
              style={!isHuge && styles.fill}
              typo={read ? 'titreCarteLu' : 'titreCarte'}
            >
              {titre}
            </TexteV2>
            <TexteV2 couleur={p.texteTertiaire} typo="meta">
              {heure}
            </TexteV2>
          </View>
          {corps || gain ? (
            <TexteV2 couleur={p.texteSecondaire} numberOfLines={isHuge ? undefined : 3} typo="corpsSerre">
              {corps && gain ? `${corps} ` : corps}
              {gain ? (
                <TexteV2 couleur={p.vertTexte} typo="corpsSerreGras">
                  {gain}
                </TexteV2>
              ) : null}
            </TexteV2>
          ) : null}
          {reward ? <PuceXp libelle={reward} /> : null}
        </View>
      </Touchable>
      {suite.length > 0 && onBasculer ? (
        <Touchable
          accessibilityLabel={enPhrases(more, titre, corps)}
          accessibilityState={{ expanded: ouverte }}
          flat
          noScale
          onPress={() => onBasculer(id)}
          style={[styles.below, styles.toggle]}
          testID={`notification-${id}-suite`}
        >
          <TexteV2 couleur={p.texteSecondaire} typo="meta">
            {more}
          </TexteV2>
          <Icon color={p.texteSecondaire} name={ouverte ? 'chevron-down' : 'chevron-forward'} size={13} />
        </Touchable>
      ) : null}
      {ouverte ? suite.map((line) => <FollowUp key={line.notification.id} line={line} onOuvrir={onOuvrir} />) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  main: { flexDirection: 'row', gap: ESPACES_V2.l, paddingHorizontal: ESPACES_V2.l, paddingVertical: ESPACES_V2.ml },
  texts: { flex: 1, justifyContent: 'center', gap: ESPACES_V2.micro },
  fill: { flex: 1 },
  firstLine: { flexDirection: 'row', alignItems: 'baseline', gap: ESPACES_V2.m },
  below: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ESPACES_V2.s,
    minHeight: 44,
    paddingLeft: RETRAIT_TEXTE,
    paddingRight: ESPACES_V2.l,
  },
  toggle: { marginTop: -ESPACES_V2.ml },
});
