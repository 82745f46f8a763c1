import { memo } from 'react';
import { type DmContainerProps, EventShareCardDmContainer } from './EventShareCardDmContainer';
import { EventShareCardGroupContainer, type GroupContainerProps } from './EventShareCardGroupContainer';

type EventShareCardProps = DmContainerProps & GroupContainerProps & { chatGroupId?: string };

/** The card of a shared event or of a challenge. Only a league's chat has cards of its own. */
export const EventShareCard = memo(function EventShareCard({ chatGroupId, ...card }: EventShareCardProps) {
  return chatGroupId ? <EventShareCardGroupContainer {...card} /> : <EventShareCardDmContainer {...card} />;
});
