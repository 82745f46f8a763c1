import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';
import type { Routes } from '#/core/navigation/navigationRef';
import { stored as secrets } from '#/platform/secureStore/fake';
import type { AuthUser } from './session';
import { answers, settle, show, type Visited, visit } from './testGuest';

// A signed-in member's side of the app for tests, restored as after a start. The server's answers are given.

export const membre: AuthUser = { id: 'm1', username: 'noor', balance: 500_000 };

function signIn(user: AuthUser) {
  secrets.set('zebrolan_auth_token', 'a.b.c');
  secrets.set('zebrolan_refresh_token', 'r');
  secrets.set('zebrolan_user', JSON.stringify(user));
  if (!answers.has('GET /auth/me')) answers.set('GET /auth/me', { body: user });
}

export async function renderForMember(element: ReactNode, user = membre) {
  signIn(user);
  await show(element);
}

/** One onboarding step; those after it are empty. */
export function ouvrirEtape<Route extends Visited>(
  route: Route,
  ecran: ComponentType,
  { params, user = membre }: { params?: Routes[Route]; user?: AuthUser } = {},
) {
  signIn(user);
  return visit({ [route]: ecran }, [{ name: route, params }]);
}

/** Presses a button of an open alert. */
export async function repondre(libelle: string) {
  const bouton = screen.getAllByRole('button', { name: libelle }).at(-1);
  if (!bouton) throw new Error(`Nothing says ${libelle}.`);
  await fireEvent.press(bouton);
  await settle();
}
