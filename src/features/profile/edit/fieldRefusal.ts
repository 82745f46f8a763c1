import type { SaisieProfil, UsernameState } from './editRules';
import type { RaisonEchecProfil } from './failureReasons';
import type { SaveStage } from './saveProfile';

/** Why a save stopped at a field. It holds for as long as the field keeps the value that was sent. */
export interface FieldRefusal {
  field: keyof SaisieProfil;
  sent: string | null;
  reason: RaisonEchecProfil;
  /** What the server's word makes of the name, whatever the check before the save had said. */
  verdict: UsernameState | undefined;
}

const VERDICTS: Partial<Record<RaisonEchecProfil, UsernameState>> = {
  pseudoPris: 'pris',
  pseudoReserve: 'refuse',
  pseudoForme: 'refuse',
};

export function fieldRefusal(
  stage: SaveStage,
  reason: RaisonEchecProfil,
  form: SaisieProfil,
  changed: readonly (keyof SaisieProfil)[],
): FieldRefusal {
  const isName = changed.includes('pseudo') && (reason.startsWith('pseudo') || !changed.includes('bio'));
  const text = isName ? 'pseudo' : 'bio';
  const field = stage === 'texte' ? text : stage;
  return { field, sent: form[field], reason, verdict: field === 'pseudo' ? VERDICTS[reason] : undefined };
}
