import { VignetteV2 } from '#/features/events/cards/VignetteV2';

interface VignetteDuPariProps {
  uri?: string | null | undefined;
  categorie?: string | null | undefined;
}

/** The event in small. Without a picture, its subject. */
export const VignetteDuPari = ({ uri, categorie }: VignetteDuPariProps) => (
  <VignetteV2 categorie={categorie} hauteur={36} largeur={48} rayon={6} uri={uri} />
);
