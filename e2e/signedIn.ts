import type { Page } from '@playwright/test';
import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';

interface Options {
  /** The sandbox that knows the member, such as `sandbox.url`. */
  server: string;
  member?: { email: string; password: string };
  /** The onboarding screen that the member has reached, by its route. */
  step?: 'Username' | 'StartingBalance' | 'FirstBet' | 'NotificationsPrimer';
}

/** Lets the page start like the phone of somebody who signed in earlier. Call it before the first `goto`. */
export async function startSignedIn(page: Page, { server, member = READY_MEMBERS.ready, step }: Options) {
  const { email, password } = member;
  const answer = await fetch(`${server}/api/v1/auth/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ email, password }),
  });
  const { accessToken, refreshToken, user } = await answer.json();
  if (!accessToken) throw new Error(`${email} can't sign in without another step.`);
  const stored = {
    zebrolan_auth_token: accessToken,
    zebrolan_refresh_token: refreshToken,
    zebrolan_user: JSON.stringify(user),
    zebrolan_has_account: 'true',
    ...(step && { [`@zuv/onboarding/etape/${user.id}`]: step }),
  };
  await page.addInitScript((entries) => {
    // Once: what the app stores later, a sign-out included, has to outlast a reload.
    if (localStorage.getItem('zebrolan_has_account')) return;
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value);
  }, stored);
  return user as { id: string; username: string };
}
