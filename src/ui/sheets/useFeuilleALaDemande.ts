import { useState } from 'react';

/** A sheet that exists from the moment it is asked for until it has slid away, and costs nothing otherwise. */
export function useFeuilleALaDemande(visible: boolean) {
  const [montee, setMontee] = useState(visible);
  if (visible && !montee) setMontee(true);
  return { montee, apresDescente: () => setMontee(false) };
}
