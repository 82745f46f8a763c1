import { type ComponentType, createRef, type Ref, useState } from 'react';
import type { Klash } from '#/features/wall/klash';

interface Poignee {
  ouvrir: (klash: Klash) => void;
}

export interface HoteDeKlashProps {
  ref: Ref<Poignee>;
}

function creer(Hote: ComponentType<HoteDeKlashProps>) {
  const poignee = createRef<Poignee>();
  return { ouvrir: (klash: Klash) => poignee.current?.ouvrir(klash), feuille: <Hote ref={poignee} /> };
}

/** A sheet about a klash: its opener and the element to mount once. Neither changes, so opening redraws no screen. */
export function useHoteDeKlash(Hote: ComponentType<HoteDeKlashProps>) {
  const [hote] = useState(() => creer(Hote));
  return hote;
}
