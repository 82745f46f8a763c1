import { useEffect, useEffectEvent, useRef } from 'react';

const PAGES_AUTO = 9;

export interface OlderPages {
  reste: boolean;
  enCours: boolean;
  charger: () => void;
}

/** Pages back while nothing is found, within one budget for all queries. Gives the action that renews it. */
export function useOlderPages({ reste, enCours, charger }: OlderPages, hasNoResult: boolean, loaded: number) {
  const budget = useRef(PAGES_AUTO);
  const loadOnBudget = useEffectEvent(() => {
    if (budget.current <= 0) return;
    budget.current -= 1;
    charger();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page may come so fast that no drawing sees it loading.
  useEffect(() => {
    if (hasNoResult && reste && !enCours) loadOnBudget();
  }, [hasNoResult, reste, enCours, loaded]);

  return () => {
    budget.current = PAGES_AUTO;
    charger();
  };
}
