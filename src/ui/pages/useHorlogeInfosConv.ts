import { useEffect, useState } from 'react';
import { MINUTE } from '#/core/format/dates';

/** One clock for a screen: all its rows measure from the same moment. */
export function useHorlogeInfosConv() {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), MINUTE);
    return () => clearInterval(timer);
  }, []);
  return now;
}
