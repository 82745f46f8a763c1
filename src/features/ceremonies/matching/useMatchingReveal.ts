import { useEffect, useEffectEvent, useState } from 'react';
import type { MatchingResult } from '#/features/ceremonies/queue/records';
import { useHapticCeremony } from './useHapticCeremony';

const SEARCH_MS = 2500;
const PULSE_MS = 800;

const REVEALS = {
  matched: { pattern: 'matchFound', staysMs: 2500 },
  partial: { pattern: 'reveal', staysMs: 2000 },
  pending: { pattern: 'reveal', staysMs: 2000 },
  queued: { pattern: 'reveal', staysMs: 2000 },
  error: { pattern: 'error', staysMs: 2000 },
} as const;

/** The result to show: none before the search has been seen for a moment, and then the first one for good. */
export function useMatchingReveal(result: MatchingResult | null, onComplete: () => void) {
  const patterns = useHapticCeremony();
  const [hasSearched, setHasSearched] = useState(false);
  const [revealed, setRevealed] = useState<MatchingResult | null>(null);
  if (hasSearched && result && !revealed) setRevealed(result);
  const complete = useEffectEvent(onComplete);

  useEffect(() => {
    const timer = setTimeout(() => setHasSearched(true), SEARCH_MS);
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    if (!revealed) {
      const pulse = setInterval(patterns.pulse, PULSE_MS);
      return () => clearInterval(pulse);
    }
    const { pattern, staysMs } = REVEALS[revealed];
    patterns[pattern]();
    const timer = setTimeout(() => complete(), staysMs);
    return () => clearTimeout(timer);
  }, [patterns, revealed]);

  return revealed;
}
