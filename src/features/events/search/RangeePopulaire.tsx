import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { ponctuationFrancaise } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RangeeEvenementV2 } from '#/features/events/cards/RangeeEvenementV2';
import type { Event } from '#/features/events/event';
import { issueLongueEnTete } from '#/features/events/list/leadingOutcome';
import { morceauDuDelai } from '#/features/events/list/morceauDuDelai';
import { PartEnTete } from '#/features/events/list/PartEnTete';
import { LigneMeta } from '#/ui/text/LigneMeta';
import { categorieDe, delaiDe, lectureRangee, morceauDesParis, nombreDeParis } from './betCount';

export interface RangeeDeRechercheProps {
  event: Event;
  maintenant: number;
  onPress: (event: Event) => void;
}

/** An event to discover before anything is typed. */
export const RangeePopulaire = memo(function RangeePopulaire({ event, maintenant, onPress }: RangeeDeRechercheProps) {
  const { t } = useTranslation();
  const { texte, urgence } = useRefonteV2();
  const issue = issueLongueEnTete(event);
  const delai = delaiDe(event, maintenant)?.court;
  return (
    <RangeeEvenementV2
      accessibilityLabel={lectureRangee(event, t, maintenant, true)}
      categorie={event.category}
      droite={<PartEnTete event={event} trait={false} />}
      meta={
        <LigneMeta
          morceaux={[
            categorieDe(event, t),
            delai && morceauDuDelai(event, delai, maintenant, urgence),
            nombreDeParis(event) > 0 && morceauDesParis(event, t, texte),
          ]}
        />
      }
      onPress={() => onPress(event)}
      sousMeta={issue ? t('refonte.evenements.enTete', { issue }) : undefined}
      titre={ponctuationFrancaise(event.title)}
      vignetteUrl={event.imageUrl}
    />
  );
});
