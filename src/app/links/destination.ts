import type { NavigationState, PartialState } from '@react-navigation/native';
import { adresseInterne } from '#/core/links/openLink';
import { type AcceptedLink, APP_SCHEME, isDeepLinkPathAllowed } from '#/core/links/validateDeepLink';
import type { Access } from './access';
import { etatDepuisChemin, firstWordInSmall } from './etatDepuisChemin';
import { pathConfig } from './pathTable';

export type State = PartialState<NavigationState>;
export type Target = State['routes'][number];

const PUBLIC = ['', 'register', 'legal/terms', 'legal/privacy'];

export function isAuthRequired(written: string) {
  const path = firstWordInSmall(written);
  return !PUBLIC.includes(path) && !path.startsWith('referral/');
}

/** The code that an invitation to the app carries, empty without one; undefined when the link is no invitation. */
export function invitationIn({ path: written, query }: AcceptedLink): string | undefined {
  const path = firstWordInSmall(written);
  if (path === 'register') {
    const code = query.referralCode ?? '';
    return isDeepLinkPathAllowed(`referral/${code}`) ? code : '';
  }
  return path.startsWith('referral/') ? path.slice('referral/'.length) : undefined;
}

/** The browser would parse a kept path again at each step, with all that parsing sets off. */
const withoutPath = ({ path: _, state, ...route }: Target): Target => ({
  ...route,
  ...(state && { state: { ...state, routes: state.routes.map(withoutPath) } as State }),
});

/** The screen that a link opens for whoever follows it. None while it has to wait, or when it leads to no screen. */
export function destination(
  link: AcceptedLink,
  access: Access,
  exists: (route: string) => boolean,
): Target | undefined {
  const isInvited = invitationIn(link) !== undefined;
  if (access === 'visitor' && isInvited && exists('Interests')) return { name: 'Interests' };
  if (access !== 'member' && (isAuthRequired(link.path) || isInvited)) return;
  const path = adresseInterne(link).slice(`${APP_SCHEME}://`.length);
  const target = path ? etatDepuisChemin(path, pathConfig)?.routes.at(-1) : undefined;
  return target && exists(target.name) ? withoutPath(target) : undefined;
}
