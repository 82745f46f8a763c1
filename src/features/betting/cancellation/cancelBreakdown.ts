import { instantDe } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';
import type { BetCancelPreview } from '#/features/betting/betsApi';

/** What a cancellation gives back, in hundredths of a ZUV. */
export interface Ventilation {
  /** Whom the stake has met: an opponent, or only the common pot. */
  nature: 'apparie' | 'pool';
  /** What the penalty is taken from. */
  assiette: number;
  penalite: number;
  /** The part that nobody had taken: it comes back whole. */
  nonApparie: number;
  remboursement: number;
}

type Preview = BetCancelPreview | null | undefined;

const amountOf = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) && value >= 0 ? value : null);

/** Null when the bet can't be cancelled, and when the figures don't add up: wrong ones are worse than none. */
export function ventilationAnnulation(preview: Preview): Ventilation | null {
  if (!preview?.canCancel) return null;
  const [assiette, penalite, remboursement] = [preview.penaltyBase, preview.penaltyAmount, preview.refundAmount].map(
    amountOf,
  );
  const nonApparie = amountOf(preview.unmatchedRefund) ?? 0;
  if (assiette == null || penalite == null || remboursement == null) return null;
  if (assiette - penalite + nonApparie !== remboursement) return null;
  const nature = (amountOf(preview.matchedAmount) ?? 0) > 0 ? 'apparie' : 'pool';
  return { nature, assiette, penalite, nonApparie, remboursement };
}

/** When the penalty rises next. */
export function prochainPalier(preview: Preview, now = serverNow()): Date | null {
  const instant = instantDe(preview?.nextTierAt);
  return instant !== null && instant > now ? new Date(instant) : null;
}

/** To what share of its base it rises: 0.1 is 10 %. */
export function tauxDuProchainPalier(preview: Preview, now = serverNow()): number | null {
  const rate = preview?.nextTierRate;
  return prochainPalier(preview, now) && typeof rate === 'number' && rate > 0 && rate <= 1 ? rate : null;
}
