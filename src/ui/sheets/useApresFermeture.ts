import { useEffect, useState } from 'react';

/** What is left to do once the sheet is gone: a screen that opens while it still slides would stutter. */
function creerSuite() {
  let suite: (() => void) | null = null;
  const faire = () => {
    const next = suite;
    suite = null;
    next?.();
  };
  return {
    prevoir: (next: (() => void) | null) => {
      suite = next;
    },
    faire,
  };
}

export function useApresFermeture() {
  const [suite] = useState(creerSuite);
  // A host may take the sheet away before it has slid out.
  useEffect(() => suite.faire, [suite]);
  return suite;
}
