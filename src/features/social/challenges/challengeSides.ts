import type { CampDuDefi, Challenge, JoueurDefi } from './challenge';

export const oppose = (camp: string | null | undefined): CampDuDefi => (camp === 'A' ? 'B' : 'A');

/** The side of the member who looks at a challenge. `recu`: they received it. */
export function campDuSpectateur(issue: string | null | undefined, recu: boolean): CampDuDefi {
  const duLanceur = issue === 'B' ? 'B' : 'A';
  return recu ? oppose(duLanceur) : duLanceur;
}

/** Null unless one of the two sides has won. */
export function resultatDuDefi(camp: CampDuDefi, gagnant: string | null | undefined): 'won' | 'lost' | null {
  if (gagnant !== 'A' && gagnant !== 'B') return null;
  return gagnant === camp ? 'won' : 'lost';
}

type Labelled = { issueA?: string | null; issueB?: string | null } | null | undefined;

/** The letter stands in for a missing label. */
export function campLibelle(event: Labelled, camp: CampDuDefi): string {
  const label = camp === 'A' ? event?.issueA : event?.issueB;
  return label?.trim() ? label : camp;
}

/** The two sides as the member who looks has them, with their labels. */
export function camps({ issue, event }: Challenge, recu: boolean) {
  const moi = campDuSpectateur(issue, recu);
  const lui = oppose(moi);
  return { moi, lui, monIssue: campLibelle(event, moi), sonIssue: campLibelle(event, lui) };
}

/** The member on the other side. */
export function adversaire(defi: Challenge, recu: boolean): JoueurDefi {
  const [id, membre] = recu ? [defi.fromUserId, defi.fromUser] : [defi.toUserId, defi.toUser];
  return { id: id || membre?.id || '', pseudo: membre?.username ?? '', photoUrl: membre?.avatar ?? null };
}

type Member = { id: string; username?: string | null; avatarUrl?: string | null };

export const joueurDe = ({ id, username, avatarUrl }: Member): JoueurDefi => ({
  id,
  pseudo: username ?? '',
  photoUrl: avatarUrl ?? null,
});
