import { memo } from 'react';
import type { GroupActivityItem, GroupEvent } from '#/features/leagues/activity';
import type { BetVisibility } from '#/features/leagues/betVisibility';
import { lireEvenementActivite } from '#/features/leagues/figures';
import { withAllowedAmounts } from '#/features/leagues/page/leagueEvent';
import type { useLeagueBettors } from '#/features/leagues/page/useLeagueBettors';
import type { RowProps } from '#/ui/lists/LongList';
import { CarteActiviteLigue } from './CarteActiviteLigue';
import { RangeeMouvementLigue } from './RangeeMouvementLigue';

export type ActivityEntry =
  | { type: 'event'; key: string; event: GroupEvent }
  | { type: 'movement'; key: string; movement: GroupActivityItem; isFirst: boolean; isLast: boolean };

export interface ActivityShared {
  visibility: BetVisibility;
  maintenant: number;
  bettorsOn: ReturnType<typeof useLeagueBettors>;
  openEvent: (eventId: string | undefined) => void;
  betOn: (event: GroupEvent) => void;
}

export const ActivityRow = memo(function ActivityRow({ item, shared }: RowProps<ActivityEntry, ActivityShared>) {
  const { visibility, maintenant, bettorsOn, openEvent, betOn } = shared;
  if (item.type === 'movement') {
    return (
      <RangeeMouvementLigue
        derniere={item.isLast}
        maintenant={maintenant}
        mouvement={item.movement}
        onPress={openEvent}
        premiere={item.isFirst}
      />
    );
  }
  const evenement = lireEvenementActivite(withAllowedAmounts(item.event, visibility, maintenant));
  return (
    <CarteActiviteLigue
      evenement={evenement}
      maintenant={maintenant}
      onOuvrir={openEvent}
      onParier={() => betOn(item.event)}
      parieurs={bettorsOn(evenement.id)}
    />
  );
});
