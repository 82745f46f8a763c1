/** The form. A picture is a served address, or a file on the phone that is still to be sent. */
export interface SaisieProfil {
  pseudo: string;
  bio: string;
  photo: string | null;
  couverture: string | null;
}

export type PictureField = 'photo' | 'couverture';

export type UsernameState =
  'inchange' | 'court' | 'caracteres' | 'libre' | 'verification' | 'pris' | 'refuse' | 'injoignable';

export const PSEUDO_MIN = 3;

const FIELDS = ['pseudo', 'bio', 'photo', 'couverture'] as const;
const comparable = (form: SaisieProfil) => ({ ...form, pseudo: form.pseudo.trim(), bio: form.bio.trim() });

export function champsModifies(initial: SaisieProfil, current: SaisieProfil) {
  const [before, now] = [comparable(initial), comparable(current)];
  return FIELDS.filter((field) => before[field] !== now[field]);
}

/** The form over what has been read anew: what the member has changed in it stays. */
export function reprendre(form: SaisieProfil, before: SaisieProfil, served: SaisieProfil): SaisieProfil {
  const kept = champsModifies(before, form).map((field) => [field, form[field]]);
  return { ...served, ...Object.fromEntries(kept) };
}

export const estLocale = (picture: string | null): picture is string => picture !== null && !picture.startsWith('http');

export const longueurBio = (text: string) => [...text].length;

export const couperBio = (text: string, maximum: number) => [...text].slice(0, maximum).join('');

/** Nothing where the server must be asked. */
export function verdictLocalPseudo(entered: string, current: string): UsernameState | undefined {
  const [wanted, held] = [entered.trim(), current.trim()];
  if (wanted === held) return 'inchange';
  if (wanted.length < PSEUDO_MIN) return 'court';
  if (/\W/.test(wanted)) return 'caracteres';
  return wanted.toLowerCase() === held.toLowerCase() ? 'libre' : undefined;
}

/** A check that couldn't be made doesn't stop the save: the server decides then. */
export const pseudoAccepte = (state: UsernameState) => ['inchange', 'libre', 'injoignable'].includes(state);
