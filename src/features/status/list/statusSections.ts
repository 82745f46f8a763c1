import type { TFunction } from 'i18next';
import type { StatusTrayEntry } from '#/features/status/status';
import { aDuNouveau } from '#/features/status/tray/trayLines';

export interface SectionDeStatuts {
  cle: 'nonVus' | 'vus' | 'mutes' | 'masques';
  titre: string;
  data: readonly StatusTrayEntry[];
}

interface Options {
  nonVusSeulement: boolean;
  masquesOuverts: boolean;
}

/** Each keeps the server's order. The hidden authors' section stays without its rows, so that it can be opened. */
export function sectionsDeStatuts(
  entries: readonly StatusTrayEntry[],
  hidden: readonly StatusTrayEntry[],
  { nonVusSeulement, masquesOuverts }: Options,
  t: TFunction,
): SectionDeStatuts[] {
  const autres = nonVusSeulement ? [] : entries.filter((entry) => !aDuNouveau(entry));
  const sections: SectionDeStatuts[] = [
    { cle: 'nonVus', titre: t('status.unseen'), data: entries.filter(aDuNouveau) },
    { cle: 'vus', titre: t('status.seen'), data: autres.filter(({ muted }) => !muted) },
    { cle: 'mutes', titre: t('status.mutedSection'), data: autres.filter(({ muted }) => muted) },
  ];
  const remplies = sections.filter(({ data }) => data.length > 0);
  if (hidden.length === 0) return remplies;
  const titre = t('status.hiddenCount', { count: hidden.length });
  return [...remplies, { cle: 'masques', titre, data: masquesOuverts ? hidden : [] }];
}

export const toutEstVu = (entries: readonly StatusTrayEntry[]) => entries.length > 0 && !entries.some(aDuNouveau);

export type LigneDeStatuts =
  | { type: 'titre' | 'masques'; cle: string; titre: string }
  | { type: 'auteur' | 'ecarte'; cle: string; entry: StatusTrayEntry };

/** The sections as one list. An author who is muted or hidden is "ecarte". */
export const enLignes = (sections: readonly SectionDeStatuts[]) =>
  sections.flatMap(({ cle, titre, data }): LigneDeStatuts[] => {
    const type = cle === 'mutes' || cle === 'masques' ? 'ecarte' : 'auteur';
    return [
      { type: cle === 'masques' ? cle : 'titre', cle, titre },
      ...data.map((entry) => ({ type, cle: entry.author.id, entry }) as const),
    ];
  });
