import { servedAmount, type WalletOverview } from '#/features/wallet/records';

/** What holds the money in play. The server's total wins over its parts. */
export function ventilationDansLZarnel(overview: Partial<WalletOverview> | null | undefined, fallbackBets = 0) {
  const klashs = servedAmount(overview?.openKlashEscrowAmount) ?? 0;
  const contrePropositions = servedAmount(overview?.openProposalEscrowAmount) ?? 0;
  const onTheWall = klashs + contrePropositions;
  const total = servedAmount(overview?.inZarnelAmount);
  if (total === null) {
    const paris =
      servedAmount(overview?.pendingBetsHeldAmount) ?? servedAmount(overview?.pendingBetsAmount) ?? fallbackBets;
    return { total: paris + onTheWall, paris, klashs, contrePropositions };
  }
  if (onTheWall > total) return { total, paris: total, klashs: 0, contrePropositions: 0 };
  return { total, paris: total - onTheWall, klashs, contrePropositions };
}
