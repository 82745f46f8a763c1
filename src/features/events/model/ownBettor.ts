interface Bettor {
  id?: string | null;
  username?: string | null;
}

export const isOwnBettor = (bettor: Bettor | null | undefined, myId?: string | null, myUsername?: string | null) =>
  Boolean(bettor && ((myId && myId === bettor.id) || (myUsername && myUsername === bettor.username)));
