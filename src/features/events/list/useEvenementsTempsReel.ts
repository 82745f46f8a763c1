import { useCotesEnDirect } from '#/features/events/live/useCotesEnDirect';
import { CLE_EVENEMENTS } from './eventsListQuery';

export const useEvenementsTempsReel = (active: boolean) => useCotesEnDirect(active, CLE_EVENEMENTS);
