import type { Skin } from '#/features/shop/art/habillages';
import { useHabillageDe } from '#/features/shop/skins';
import type { Klash } from '#/features/wall/klash';

/** The poster's skin, unless one is given. Null is given too: it means bare. */
export function useHabillageDuKlash({ poster }: Klash, donne: Skin | null | undefined) {
  const trouve = useHabillageDe(donne === undefined ? poster?.id : null);
  return donne === undefined ? trouve : donne;
}
