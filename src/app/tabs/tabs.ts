import type { Onglet } from '#/core/navigation/tabRequests';

export interface TabDescriptor {
  key: string;
  icon: string;
  label: string;
  showBadge?: boolean;
  testID: string;
}

/** The five tabs, in their order. */
export const ONGLETS = [
  { route: 'Home', key: 'home', icon: 'home', testID: 'nav-tab-home' },
  { route: 'Social', key: 'social', icon: 'people', testID: 'nav-tab-social', showBadge: true },
  { route: 'Classement', key: 'classement', icon: 'trophy', testID: 'nav-tab-classement' },
  { route: 'Wallet', key: 'wallet', icon: 'wallet', testID: 'nav-tab-wallet' },
  { route: 'Profile', key: 'profile', icon: 'person-circle', testID: 'nav-tab-profile' },
] as const satisfies readonly (Omit<TabDescriptor, 'label'> & { route: Onglet })[];

export const estOnglet = (name: unknown): name is Onglet => ONGLETS.some(({ route }) => route === name);
