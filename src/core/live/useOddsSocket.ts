import { useEffect, useState } from 'react';
import { queryClient } from '#/core/cache/queryClient';
import { WsEvent } from '#/core/socket/events';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { type OddsUpdate, oddsUpdated } from './events';
import { createRhythm } from './rhythm';

const PAUSE_MS = 200;

/** For the screen of one event, while it is shown. */
export function useOddsSocket(eventId: string) {
  const [odds] = useState(() => createRhythm(PAUSE_MS));
  useEffect(() => () => odds.stop(), [odds]);
  useSocketEvent(WsEvent.EVENT_ODDS_UPDATE, (message: OddsUpdate) =>
    odds.add(() => oddsUpdated(queryClient, eventId, message)),
  );
}
