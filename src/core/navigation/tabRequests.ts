import { CommonActions, type NavigationAction } from '@react-navigation/native';
import { createStore, useStore } from '#/core/createStore';

export type Onglet = 'Home' | 'Social' | 'Classement' | 'Wallet' | 'Profile';
export type OngletParams = Record<string, unknown>;

/** Brings the member to one tab from anywhere, closing the screens that stand above the tabs. */
export const actionAllerALOnglet = (tab: Onglet = 'Home', ongletParams?: OngletParams): NavigationAction =>
  CommonActions.navigate(
    'MainFlow',
    { screen: 'MainTabs', pop: true, params: ongletParams ? { tab, ongletParams } : { tab } },
    { pop: true },
  );

export const allerALOnglet = (
  navigation: { dispatch: (action: NavigationAction) => void },
  tab?: Onglet,
  ongletParams?: OngletParams,
) => navigation.dispatch(actionAllerALOnglet(tab, ongletParams));

/** What the Social tab is to open when it shows next: the last request counts, once. */
export type SocialIntent = 'ligues' | 'challenges' | 'mur';

const intent = createStore<SocialIntent | null>(null);

export const setSocialTabIntent = (next: SocialIntent) => {
  intent.set(next);
};

export function consumeSocialTabIntent() {
  const taken = intent.read();
  intent.reset();
  return taken;
}

/** Hands over the request that waits and each later one: the tab may be in front already when it is asked. */
export function watchSocialTabIntent(follow: (intent: SocialIntent) => void) {
  const take = () => {
    const taken = consumeSocialTabIntent();
    if (taken) follow(taken);
  };
  take();
  return intent.subscribe(take);
}

/** What the Social tab shows, for the bar under it. */
const ongletSocial = createStore({ scene: null as string | null, defisVidesEnClair: false });

export const signalerOngletSocial = (scene: string | null) => {
  if (ongletSocial.read().scene !== scene) ongletSocial.set({ ...ongletSocial.read(), scene });
};

export const signalerDefisVidesEnClair = (defisVidesEnClair: boolean) => {
  if (ongletSocial.read().defisVidesEnClair !== defisVidesEnClair) {
    ongletSocial.set({ ...ongletSocial.read(), defisVidesEnClair });
  }
};

/** True while the Social tab shows an empty page of challenges by day: the only one on white. */
export function usePageSocialeBlanche() {
  const { scene, defisVidesEnClair } = useStore(ongletSocial);
  return scene === 'challenges' && defisVidesEnClair;
}
