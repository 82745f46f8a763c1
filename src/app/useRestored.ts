import { useEffect, useState } from 'react';

/** A saved cache that never answers must not hold the app. */
const FALLBACK_MS = 2500;

/** True once the saved server state is back, could not be read, or took too long. It never turns false again. */
export function useRestored() {
  const [restored, setRestored] = useState(false);
  useEffect(() => {
    const fallback = setTimeout(() => setRestored(true), FALLBACK_MS);
    return () => clearTimeout(fallback);
  }, []);
  return { restored, markRestored: () => setRestored(true) };
}
