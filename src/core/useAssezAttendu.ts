import { useEffect, useState } from 'react';

/** True for good once `attend` has held for so long. */
export function useAssezAttendu(attend: boolean, ms: number) {
  const [assez, setAssez] = useState(false);
  useEffect(() => {
    if (!attend || assez) return;
    const timer = setTimeout(() => setAssez(true), ms);
    return () => clearTimeout(timer);
  }, [attend, assez, ms]);
  return assez;
}
