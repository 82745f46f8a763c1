import { useLayoutEffect, useState } from 'react';
import { creerGlissade } from './glissadeFeuille';

export function useGlissadeFeuille(horsChamp: number) {
  const [glissade] = useState(() => creerGlissade(horsChamp));
  useLayoutEffect(() => glissade.suivreHorsChamp(horsChamp), [glissade, horsChamp]);
  return glissade;
}
