import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { useBubbleLook } from '#/features/chat/bubbles/useBubbleLook';
import { HeureDeCarte, type Horodatage } from '#/features/chat/cards/HeureDeCarte';
import { CarteIndisponible } from './CarteIndisponible';
import { EventBubbleLegacyDM, type LegacyProps } from './EventBubbleLegacyDM';

/** What is left between two members when none of the cards can be drawn. */
export const BulleHeriteeAvecHeure = memo(function BulleHeriteeAvecHeure({
  event,
  onPress,
  heure,
  accuse,
  isOwn,
}: LegacyProps & Horodatage & { isOwn: boolean }) {
  const { t } = useTranslation();
  const { styles, encreDehors } = useBubbleLook(isOwn);
  return (
    <>
      {event ? (
        <EventBubbleLegacyDM event={event} onPress={onPress} />
      ) : (
        <CarteIndisponible isOwn={isOwn} texte={t('bubble.event.challenge.gone')} />
      )}
      <HeureDeCarte
        accuse={accuse}
        encre={encreDehors}
        heure={heure}
        style={[styles.heureDessous, { alignSelf: isOwn ? 'flex-end' : 'flex-start' }]}
      />
    </>
  );
});
