import { useEffect, useState } from 'react';
import { checkUsernameAvailable, type UsernameCheck } from '#/features/auth/authApi';
import { type UsernameState, verdictLocalPseudo } from './editRules';

export interface VerdictPseudo {
  etat: UsernameState;
  suggestions: readonly string[];
}

const PAUSE_MS = 350;
const SUGGESTIONS = 3;

export function etatServi({ available, reason }: UsernameCheck): UsernameState {
  if (available) return 'libre';
  return reason === 'taken' ? 'pris' : 'refuse';
}

const ask = (name: string): Promise<VerdictPseudo> =>
  checkUsernameAvailable(name).then(
    (answer) => ({ etat: etatServi(answer), suggestions: answer.suggestions?.slice(0, SUGGESTIONS) ?? [] }),
    () => ({ etat: 'injoignable', suggestions: [] }),
  );

/** Whether the typed name can be had. The server is asked only what the rules leave open, once the typing rests. */
export function useVerdictPseudo(typed: string, current: string): VerdictPseudo {
  const entry = typed.trim();
  const local = verdictLocalPseudo(entry, current);
  const [answer, setAnswer] = useState<VerdictPseudo & { pour: string }>();

  useEffect(() => {
    if (local) return;
    let isDropped = false;
    const pause = setTimeout(async () => {
      const verdict = await ask(entry);
      if (!isDropped) setAnswer({ ...verdict, pour: entry });
    }, PAUSE_MS);
    return () => {
      isDropped = true;
      clearTimeout(pause);
    };
  }, [entry, local]);

  return !local && answer?.pour === entry ? answer : { etat: local ?? 'verification', suggestions: [] };
}
