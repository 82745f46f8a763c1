import { type Adresse, withCloudinaryTransform } from '#/design/images/cdn';
import type { Klash } from '#/features/wall/klash';

export function photoFloutee(adresse: Adresse): string | null {
  const floutee = withCloudinaryTransform(adresse, 'w_384,c_limit,e_blur:1200,q_auto:low,f_auto', true);
  return floutee && floutee !== adresse ? floutee : null;
}

export function etatDeLaCarte({ amount, remaining, isOwn, poster }: Klash, termine: boolean) {
  if (termine) return 'termine';
  if (remaining < amount) return 'enPartie';
  return isOwn || poster?.id ? 'personne' : 'anonyme';
}

export const visagesDesReleveurs = ({ acceptances = [] }: Klash) =>
  acceptances.map(({ user }, rang) => ({
    id: user?.id ?? `releve-${rang}`,
    pseudo: user?.username ?? '?',
    photoUrl: user?.avatarUrl ?? null,
  }));
