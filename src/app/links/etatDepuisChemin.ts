import { getStateFromPath, type NavigationState, type PartialState } from '@react-navigation/native';
import type { OngletParams } from '#/core/navigation/tabRequests';

type State = PartialState<NavigationState>;
type PathOptions = Parameters<typeof getStateFromPath>[1];

/** Addresses that open a tab in a certain way. */
const TAB_PARAMETERS: { pattern: RegExp; parameters: OngletParams }[] = [
  { pattern: /^\/?predictions\/?(?:[?#]|$)/i, parameters: { periode: 'all_time' } },
];

/** Phones write the first letter of a typed address large; codes and ids further on keep theirs. */
export const firstWordInSmall = (path: string) => path.replace(/^\/?[^/?#]+/, (word) => word.toLowerCase());

const withParameters = (state: State, ongletParams: OngletParams): State => ({
  ...state,
  routes: state.routes.map((route) =>
    route.name === 'MainFlow' && route.state
      ? {
          ...route,
          state: {
            ...route.state,
            routes: route.state.routes.map((tabs) =>
              tabs.name === 'MainTabs' ? { ...tabs, params: { ...tabs.params, ongletParams } } : tabs,
            ),
          },
        }
      : route,
  ) as State['routes'],
});

/** The screens that a path leads to, the tabs beneath them. */
export function etatDepuisChemin(path: string, options?: PathOptions): State | undefined {
  const state = getStateFromPath(firstWordInSmall(path), options);
  const rule = TAB_PARAMETERS.find(({ pattern }) => pattern.test(path));
  return state && rule ? withParameters(state, rule.parameters) : state;
}
