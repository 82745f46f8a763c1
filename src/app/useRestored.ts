import { useEffect, useState } from 'react';
import { applySavedLanguage } from '#/i18n/i18n';

/** A store that never answers must not hold the app. */
const FALLBACK_MS = 2500;

/**
 * True once the saved server state is back or could not be read, and the member's language is known with its texts, or
 * once that took too long. It never turns false again.
 */
export function useRestored() {
  const [cached, setCached] = useState(false);
  const [speaks, setSpeaks] = useState(false);
  const [tookTooLong, setTookTooLong] = useState(false);
  useEffect(() => {
    applySavedLanguage().then(
      () => setSpeaks(true),
      () => setSpeaks(true),
    );
    const fallback = setTimeout(() => setTookTooLong(true), FALLBACK_MS);
    return () => clearTimeout(fallback);
  }, []);
  return { restored: tookTooLong || (cached && speaks), markRestored: () => setCached(true) };
}
