/** Names of the pushed events that more than one module listens to. */
export const WsEvent = {
  EVENT_ODDS_UPDATE: 'event:odds_update',
  BET_PLACED: 'bet:placed',
  BET_LOT_FORMED: 'bet:lot_formed',
} as const;
