import { useState } from 'react';

export interface Textes {
  titre: string;
  phrase: string;
  annuler: string;
  confirmer: string;
}

const memes = (a: Textes, b: Textes) =>
  a.titre === b.titre && a.phrase === b.phrase && a.annuler === b.annuler && a.confirmer === b.confirmer;

/** What a dialog says. While it fades out it keeps its words, even when its owner has already dropped them. */
export function useTextesRetenus(visible: boolean, { titre, phrase, annuler, confirmer }: Textes) {
  const textes = { titre, phrase, annuler, confirmer };
  const [retenus, retenir] = useState(textes);
  if (visible && !memes(textes, retenus)) retenir(textes);
  return visible ? textes : retenus;
}
