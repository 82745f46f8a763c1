import { decouperOccurrences } from '#/core/format/matching';
import { plier } from '#/core/format/plier';

export const normaliserTerme = (texte: string) => plier(texte).trim();

export interface SegmentSurligne {
  texte: string;
  trouve: boolean;
}

/** The text as written, cut where the term begins and ends, whatever its case and accents. */
export const segmentsSurlignes = (texte: string | null | undefined, terme: string): SegmentSurligne[] =>
  texte ? decouperOccurrences(texte, terme) : [];
