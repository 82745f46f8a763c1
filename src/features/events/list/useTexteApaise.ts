import { useEffect, useState } from 'react';

const PAUSE = 300;

/** The text once the hand has paused; an emptied field counts at once. */
export function useTexteApaise(texte: string): string {
  const [apaise, setApaise] = useState(texte);
  if (texte === '' && apaise !== '') setApaise('');
  useEffect(() => {
    const timer = setTimeout(() => setApaise(texte), PAUSE);
    return () => clearTimeout(timer);
  }, [texte]);
  return texte === '' ? '' : apaise;
}
