import type { fr } from './fr/index';

type Texts = typeof fr;

/** The key of a text without placeholders: for tables whose keys are translated elsewhere. */
export type PlainKey = Exclude<
  { [Key in keyof Texts]: Texts[Key] extends `${string}{{${string}` ? never : Key }[keyof Texts],
  `${string}_${string}`
>;
