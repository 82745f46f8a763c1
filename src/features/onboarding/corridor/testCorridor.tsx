import type { ComponentType } from 'react';
import { settle, visit } from '#/features/auth/testGuest';

const ROUTES = ['Welcome', 'Interests', 'ZarnelReveal', 'EmailSignup', 'OtpVerify'] as const;

/** Walks up to one screen of the corridor. */
export async function marcherJusqua(route: (typeof ROUTES)[number], ecran: ComponentType) {
  const routes = ROUTES.slice(0, ROUTES.indexOf(route) + 1).map((name) => ({ name }));
  const navigation = await visit({ [route]: ecran }, routes);
  await settle(1000);
  return navigation;
}
