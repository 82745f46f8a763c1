import type { Event } from '#/features/events/event';
import { nommerIssue } from '#/features/events/eventOutcomes';

const TONS = {
  pending: 'neutre',
  matched: 'neutre',
  pooled: 'neutre',
  won: 'gain',
  lost: 'perte',
  refunded: 'neutre',
  cancelled: 'neutre',
  accepted: 'neutre',
  declined: 'neutre',
  expired: 'neutre',
} as const;

const estConnu = (nom: string): nom is keyof typeof TONS => Object.hasOwn(TONS, nom);

/** The label of the state of a bet or a challenge; null for one that the app doesn't know. */
export function traduireStatutPari(code: string | null | undefined) {
  const nom = code?.toLowerCase() ?? '';
  return estConnu(nom) ? { cle: `status.betStatus.${nom}` as const, ton: TONS[nom] } : null;
}

export const issueMisee = (event: Event | null | undefined, code: string) =>
  nommerIssue(event, code, (cote) => (cote === 'A' ? event?.issueA : event?.issueB) ?? code);
