import { requireOptionalNativeModule } from 'expo';

/** A file that the module has written, and its true size in bytes. */
export interface FichierProduit {
  uri: string;
  octets: number;
}

/** A part of a video, in whole milliseconds. */
interface Plage {
  source: string;
  debutMs: number;
  finMs: number;
}

/** A failure carries a `code`: "format", "codec" and "pas_de_son" are told apart. One call runs at a time. */
export interface ZuvSonic {
  /** Writes MPEG-4 audio. `volume` is a whole percentage. */
  extraireSon(
    son: Plage & { fonduEntreeMs: number; fonduSortieMs: number; volume: number; debit: number },
  ): Promise<FichierProduit>;
  /** Decodes square frames, `cote` pixels wide, and keeps them until `libererTrames`. */
  preparerTrames(
    trames: Plage & { carre?: { x: number; y: number; cote: number }; cote: number; ips: number },
  ): Promise<{ session: unknown }>;
  /** Writes a new animated WebP at each call. */
  encoderVisuel(session: unknown, cote: number, qualite: number): Promise<FichierProduit>;
  libererTrames(session: unknown): Promise<void>;
  /** Deletes the files that it has written. */
  nettoyer(): Promise<void>;
}

/** Absent in a browser, and in builds without the module: the server converts then. */
export const zuvSonic = requireOptionalNativeModule<ZuvSonic>('ZuvSonic');
