import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

export const eventScreens = {
  PopularEvents: lazyScreen(() => import('./list/PopularEventsScreen'), 'PopularEventsScreen'),
  SearchScreen: lazyScreen(() => import('./search/SearchScreen'), 'SearchScreen'),
} satisfies Ecrans;
