import { useQueries } from '@tanstack/react-query';
import { useState } from 'react';
import { type TintValue, teinteIssueMemorisee } from '#/design/color/outcomeInks';
import { requeteTeinte } from './dominantHue';
import { useClientOptionnel } from './optionalQueryClient';
import type { TintedEvent } from './tintedEvent';
import { sourcesDesTeintes, type TintSource } from './tintSources';

/** The colour of each outcome that has one, by its code. */
export type TintTable = ReadonlyMap<string, TintValue>;
/** What the reading of a picture has given: its hue, or none for a grey one. */
type Lecture = number | null | 'attente' | 'echec';

const NO_TINTS: TintTable = new Map();
const NOTHING_PENDING: ReadonlySet<string> = new Set();
const pendingOf = new WeakMap<TintTable, ReadonlySet<string>>();

/** The outcomes of this table that may still get a colour. */
export const lecturesEnCours = (table: TintTable | null) => (table && pendingOf.get(table)) ?? NOTHING_PENDING;

/** One reading a picture, for those whose colour wasn't served. */
function aLire(sources: TintSource[]) {
  const readings = new Map<string, string>();
  for (const { cle, lecture, servie } of sources) {
    if (servie === undefined && lecture && !readings.has(cle)) readings.set(cle, lecture);
  }
  return [...readings].map(([cle, lecture]) => ({ cle, lecture }));
}

function hueOf({ cle, lecture, servie, secours }: TintSource, readings: ReadonlyMap<string, Lecture>) {
  if (servie !== undefined) return servie;
  if (!lecture) return secours ?? null;
  const reading = readings.get(cle);
  return reading === 'echec' ? (secours ?? 'echec') : reading;
}

function tableDesTeintes(sources: TintSource[], readings: ReadonlyMap<string, Lecture>) {
  const tints = new Map<string, TintValue>();
  const pending = new Set<string>();
  for (const source of sources) {
    const hue = hueOf(source, readings);
    if (hue === 'attente') pending.add(source.code);
    else if (typeof hue === 'number') tints.set(source.code, teinteIssueMemorisee(hue));
    else if (hue === null && source.repli) tints.set(source.code, source.repli);
  }
  const table = tints.size || pending.size ? tints : NO_TINTS;
  if (pending.size) pendingOf.set(table, pending);
  return { table, signature: signatureDe(tints, pending) };
}

const signatureDe = (tints: TintTable, pending: ReadonlySet<string>) =>
  `${[...tints]
    .map(([code, tint]) => `${code}=${tint === 'maison' ? tint : tint.clair + tint.sombre}`)
    .join('|')}#${[...pending].join()}`;

/** The same table is given until a colour in it changes, or what is still being read. */
export function useTeintesIssues(event: TintedEvent | null): TintTable {
  const { client, fourni } = useClientOptionnel();
  const sources = event ? sourcesDesTeintes(event) : [];
  const toRead = fourni ? aLire(sources) : [];
  const results = useQueries({ queries: toRead.map(({ lecture, cle }) => requeteTeinte(lecture, cle)) }, client);
  const readings = new Map(
    toRead.map(({ cle }, index): [string, Lecture] => {
      const result = results[index];
      if (!result || result.isPending) return [cle, 'attente'];
      return [cle, result.isError ? 'echec' : (result.data ?? null)];
    }),
  );
  const next = tableDesTeintes(sources, readings);
  const [kept, setKept] = useState(next);
  if (kept.signature !== next.signature) setKept(next);
  return kept.table;
}
