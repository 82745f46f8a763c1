import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDoor } from '#/core/navigation/doors';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { useEvent } from '#/features/events/queries/useEvent';
import { cibleDuMouvement } from '#/features/wallet/movements/movement';
import type { Transaction } from '#/features/wallet/records';
import { GroupeRangees } from '#/ui/controls/GroupeRangees';
import { Rangee } from '#/ui/controls/Rangee';
import { Icon } from '#/ui/icon/Icon';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { TexteV2 } from '#/ui/text/TexteV2';
import { Touchable } from '#/ui/touch/Touchable';

function EventRow({ eventId, title }: { eventId: string; title?: string | null | undefined }) {
  const { t } = useTranslation();
  const p = useRefonteV2();
  const openEvent = useDoor('EventDetail');
  const event = useEvent(eventId).data;
  const name = title || event?.title || t('transactions.viewEvent');
  const blank = <View style={[styles.thumbnail, { backgroundColor: p.secondaire }]} />;
  return (
    <Touchable
      accessibilityHint={t('transactions.viewEvent')}
      accessibilityLabel={name}
      noScale
      onPress={() => openEvent({ eventId })}
      style={styles.event}
      testID="mouvement-evenement"
    >
      {event?.imageUrl ? (
        <OptimizedImage
          contentFit="cover"
          decodeWidth={THUMBNAIL}
          siIntrouvable={blank}
          style={styles.thumbnail}
          uri={event.imageUrl}
        />
      ) : (
        blank
      )}
      <TexteV2 style={styles.name} typo="titreEvenement">
        {name}
      </TexteV2>
      <Icon color={p.texteTertiaire} name="chevron-forward" size={16} />
    </Touchable>
  );
}

/** The event of a movement, and its bet or klash. */
export function MovementLinks({ tx }: { tx: Transaction }) {
  const { t } = useTranslation();
  const openBet = useDoor('BetDetail');
  const openKlash = useDoor('WallBetDetail');
  const { eventId, eventTitle } = tx;
  const target = cibleDuMouvement(tx);
  if (!eventId && !target) return null;
  return (
    <GroupeRangees>
      {eventId ? <EventRow eventId={eventId} title={eventTitle} /> : null}
      {target?.ecran === 'BetDetail' ? (
        <Rangee
          libelle={t('wallet.detail.seeBet')}
          onPress={() => openBet({ betId: target.betId })}
          testID="mouvement-pari"
        />
      ) : null}
      {target?.ecran === 'WallBetDetail' ? (
        <Rangee
          libelle={t('wallet.detail.seeKlash')}
          onPress={() => openKlash({ wallBetId: target.wallBetId })}
          testID="mouvement-klash"
        />
      ) : null}
    </GroupeRangees>
  );
}

const THUMBNAIL = 52;

const styles = StyleSheet.create({
  event: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.ml, padding: ESPACES_V2.l },
  thumbnail: { width: THUMBNAIL, height: THUMBNAIL, borderRadius: RAYONS_V2.pastille },
  name: { flex: 1 },
});
