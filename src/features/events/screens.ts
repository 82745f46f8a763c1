import { PopularEventsScreen } from './list/PopularEventsScreen';
// Has a sign-out forget what was searched for, also when the search was never opened since.
import './search/recentSearches';
import { SearchScreen } from './search/SearchScreen';

export const eventScreens = {
  PopularEvents: { getComponent: () => PopularEventsScreen },
  SearchScreen: { getComponent: () => SearchScreen },
};
