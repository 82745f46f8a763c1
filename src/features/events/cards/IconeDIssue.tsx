import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { SANS_FLOU } from '#/ui/images/sansFlou';

const COTE = 20;

/** The crest or flag of an outcome. */
export const IconeDIssue = ({ uri }: { uri: string }) => (
  <OptimizedImage blurhash={SANS_FLOU} borderRadius={4} size={COTE} uri={uri} />
);
