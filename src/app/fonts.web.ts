import { useEffect, useState } from 'react';

/** The page itself names the faces and loads them while the app is still on its way: see public/index.html. */
const faces = () => [...document.fonts];

export function useAppFonts() {
  const [loaded, setLoaded] = useState(() => faces().every(({ status }) => status === 'loaded'));
  const [error, setError] = useState<Error | null>(null);
  useEffect(() => {
    Promise.all(faces().map((face) => face.load())).then(() => setLoaded(true), setError);
  }, []);
  return { loaded, error, settled: loaded || error !== null };
}
