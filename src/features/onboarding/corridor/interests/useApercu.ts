import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useDebounce } from '#/core/useDebounce';
import { getPublicEvents } from '#/features/onboarding/corridor/publicEvents';

const NOMBRE_APERCUS_INTERETS = 2;
const CALME = 400;
const FRAICHEUR = 60_000;

/** Events on the chosen subjects. The ones shown stay until those of the next choice are there. */
export function useApercu(choisis: readonly string[]) {
  const cle = [...choisis].sort().join(',');
  const posee = useDebounce(cle, CALME);
  const { data = [] } = useQuery({
    queryKey: ['couloir', 'apercuInterets', posee],
    queryFn: () => getPublicEvents({ thematics: posee.split(','), limit: NOMBRE_APERCUS_INTERETS }),
    enabled: posee !== '',
    staleTime: FRAICHEUR,
    retry: false,
    placeholderData: keepPreviousData,
  });
  return cle === '' ? [] : data.slice(0, NOMBRE_APERCUS_INTERETS);
}
