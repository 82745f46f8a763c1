import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ponctuationFrancaise } from '#/core/format/amounts';
import { RangeeEvenementV2 } from '#/features/events/cards/RangeeEvenementV2';
import type { Event } from '#/features/events/event';
import { DelaiMeta } from '#/features/events/list/DelaiMeta';
import { issueLongueEnTete } from '#/features/events/list/leadingOutcome';
import { POINT } from '#/features/events/list/MetaEvenement';
import { PartEnTete } from '#/features/events/list/PartEnTete';
import { categorieDe, delaiDe, lectureRangee, nombreDeParis } from './betCount';
import { Paris } from './Paris';

export interface RangeeDeRechercheProps {
  event: Event;
  maintenant: number;
  onPress: (event: Event) => void;
}

/** An event to discover before anything is typed. */
export const RangeePopulaire = memo(function RangeePopulaire({ event, maintenant, onPress }: RangeeDeRechercheProps) {
  const { t } = useTranslation();
  const issue = issueLongueEnTete(event);
  const delai = delaiDe(event, maintenant)?.court;
  return (
    <RangeeEvenementV2
      accessibilityLabel={lectureRangee(event, t, maintenant, true)}
      categorie={event.category}
      droite={<PartEnTete event={event} trait={false} />}
      meta={
        <>
          {categorieDe(event, t)}
          {delai ? POINT : null}
          {delai ? <DelaiMeta delai={delai} event={event} maintenant={maintenant} /> : null}
          {nombreDeParis(event) > 0 ? POINT : null}
          {nombreDeParis(event) > 0 ? <Paris event={event} /> : null}
        </>
      }
      onPress={() => onPress(event)}
      sousMeta={issue ? t('refonte.evenements.enTete', { issue }) : undefined}
      titre={ponctuationFrancaise(event.title)}
      vignetteUrl={event.imageUrl}
    />
  );
});
