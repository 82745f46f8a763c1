import type { Page } from '@playwright/test';
import { ALL_VISITS } from '../tools/phone/allVisits.ts';
import { lookUpIn } from '../tools/phone/lookUp.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

/**
 * Each gesture whose wrong id, verb, side or answer would look right in the code and hurt a member, with the one request
 * that it stands for: [where, taps, request]. Where is the title of a visit, with a `!` to leave out its own taps. A tap
 * is a test id, `id*` the first that begins so, "name" a button by its name.
 * `{1}` is what the first `*` stood for: the request has to be about the very row that was tapped.
 */
const GESTURES: Record<string, [where: string, taps: string, request: string]> = {
  'decline an invitation': [
    'GroupInvitationsScreen',
    'invitation-refuser-* > "Refuser"',
    'POST /groups/:id/invitations/{1}/respond {"accept":false}',
  ],
  'accept an invitation': [
    'GroupInvitationsScreen',
    'invitation-accepter-*',
    'POST /groups/:id/invitations/{1}/respond {"accept":true}',
  ],
  'decline a friend': [
    'FriendProfileScreen request',
    'profil-action-refuser',
    'POST /social/friends/request/:id-:id/respond {"action":"DECLINE"}',
  ],
  'accept a friend': [
    'FriendProfileScreen request',
    'profil-action-accepter',
    'POST /social/friends/request/:id-:id/respond {"action":"ACCEPT"}',
  ],
  'hide the bets': [
    'ConfidentialiteScreen',
    'choix-paris-PRIVATE',
    'PATCH /users/me/privacy {"betsVisibility":"PRIVATE"}',
  ],
  'set a limit': [
    'JeuResponsableScreen limit',
    'limite-rapide-1000 > limite-enregistrer',
    'PUT /users/me/gambling-limits {"maxBetAmount":100000}',
  ],
  'take a break': [
    'JeuResponsableScreen exclusion!',
    'pause-HOURS_24 > "Commencer"',
    'POST /users/me/pause {"duration":"HOURS_24"}',
  ],
  'decline a message request': ['RequestsScreen', 'demande-refuser-*', 'DELETE /conversations/{1}'],
  'accept a message request': ['RequestsScreen', 'demande-accepter-*', 'POST /conversations/{1}/accept'],
  'take an item off': ['InventoryScreen', 'collection-retirer-*', 'POST /shop/unequip/klash_texture-grain'],
  'invite to a league': [
    'InviteToGroupScreen',
    'inviter-ami-* > inviter-envoyer',
    'POST /groups/:id/invite {"userId":"{1}"}',
  ],
  'like a post': ['PostDetail page', 'publication-coeur', 'POST /feed/posts/:id/react {"emoji":"❤️"}'],
  'predict a side': [
    'EventDetail two outcomes',
    'prono-bulle-B > "Pronostiquer Non"',
    'POST /predictions {"eventId":":id","issue":"B"}',
  ],
  'mute the statuses of a friend': [
    'StatusViewer klash',
    'statut-menu > statut-sourdine',
    'POST /status/mute/:id {"mode":"MUTED"}',
  ],
  'join a league': ['JoinGroupScreen', 'rejoindre-confirmer', 'POST /groups/join/GOURMET26'],
  'mute a league': ['GroupSettingsScreen', 'reglages-sourdine', 'POST /groups/:id/mute'],
  'block a player': ['FriendProfileScreen menu', 'menu-profil-ami-bloquer > "Bloquer"', 'POST /social/users/:id/block'],
  'follow a player': ['AddFriendScreen', 'rangee-suivre-*', 'POST /social/follow/{1}'],
  'dismiss a suggestion': ['AddFriendScreen', 'rangee-ecarter-*', 'POST /social/discover/dismiss {"userId":"{1}"}'],
  'decline a challenge': [
    'ChallengeDetailScreen!',
    'defi-detail-refuser',
    'POST /social/challenges/:id/respond {"action":"DECLINE"}',
  ],
  'block in a chat': ['ConversationSettingsScreen!', 'infos-conv-bloquer > "Bloquer"', 'POST /conversations/:id/block'],
  'hide a chat': ['ConversationSettingsScreen!', 'infos-conv-masquer', 'DELETE /conversations/:id'],
  'submit a pack': ['PackEditor open', 'editeur-soumettre', 'POST /sonic-sticker-packs/pack-25/submit'],
  'sign out other devices': [
    'SecuriteScreen!',
    'securite-deconnecter-autres > "Déconnecter"',
    'POST /auth/sessions/revoke-others',
  ],
};

const IN_PASSING = /\/view$|^\/(notifications|regional)\/preferences$/;
const ID = /[0-9a-f]{8}-[0-9a-f-]{27}/g;

function find(page: Page, step: string) {
  const word = step.replaceAll('"', '');
  if (word === step) {
    const wanted = word.endsWith('*') ? new RegExp(`^${word.slice(0, -1)}`) : word;
    return page.getByTestId(wanted).filter({ visible: true }).first();
  }
  return page.getByRole('button', { name: word, exact: true }).filter({ visible: true }).last();
}

for (const [name, [where, taps, request]] of Object.entries(GESTURES)) {
  test(`to ${name}`, async ({ page, sandbox }) => {
    const visit = ALL_VISITS.find(({ title }) => title === where.replace('!', ''));
    if (!visit) throw new Error(`No visit is called ${where}.`);
    const { lookup } = await lookUpIn(sandbox);
    await startSignedIn(page, { server: sandbox.url });
    await page.goto('/');
    await page.getByTestId('nav-tab-home').waitFor();
    await openRoute(page, visit.route, await visit.params?.(lookup));

    const sent: string[] = [];
    page.on('request', (one) => {
      const path = new URL(one.url()).pathname.replace('/api/v1', '');
      if (['GET', 'OPTIONS'].includes(one.method()) || !one.url().includes('/api/v1') || IN_PASSING.test(path)) return;
      sent.push([one.method(), path, one.postData()].filter(Boolean).join(' '));
    });
    const met: string[] = [];
    for (const step of [...(where.endsWith('!') ? [] : visit.taps), ...taps.split(' > ')]) {
      const target = find(page, step);
      if (step.endsWith('*')) met.push((await target.getAttribute('data-testid'))?.slice(step.length - 1) ?? '');
      await target.tap();
    }
    await expect.poll(() => sent.length).toBeGreaterThan(0);
    const expected = request.replace(/\{(\d)\}/g, (_, place) => met[Number(place) - 1] ?? '');
    const ids = new Set(expected.match(ID) ?? []);
    expect(sent[0]?.replace(ID, (id) => (ids.has(id) ? id : ':id'))).toBe(expected);
  });
}
