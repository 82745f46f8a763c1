import type { Page, Request } from '@playwright/test';
import { ALL_VISITS } from '../tools/phone/allVisits.ts';
import { lookUpIn } from '../tools/phone/lookUp.ts';
import { openRoute } from './openRoute.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

/**
 * Each gesture whose wrong id, verb, side or answer would look right in the code and hurt a member, with the one request
 * that it stands for: [where, taps, request]. Where is the title of a visit, with a `!` to leave out its own taps. A tap
 * is a test id, `id*` the first that begins so, "name" a button or a text by its name, `~` holds it, `id=text` types.
 * `{1}` is what the first `*` stood for, `{awa}` that member: the request has to be about the very row that was tapped.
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
  'promote a member': [
    'GroupSettingsScreen',
    '"awa*" > membre-action-promouvoir',
    'PATCH /groups/:id/members/{awa}/role {"role":"ADMIN"}',
  ],
  'remove a member': [
    'GroupSettingsScreen',
    '"jade*" > membre-action-exclure > "Exclure"',
    'DELETE /groups/:id/members/{jade}',
  ],
  'hand a league over': [
    'GroupSettingsScreen',
    '"awa*" > membre-action-transferer > "Céder"',
    'POST /groups/:id/transfer-ownership {"newOwnerId":"{awa}"}',
  ],
  'leave a league': [
    'JoinGroupScreen',
    'rejoindre-confirmer > ligue-reglages > reglages-quitter > "Quitter"',
    'POST /groups/:id/leave',
  ],
  'report a league': [
    'JoinGroupScreen',
    'rejoindre-confirmer > ligue-reglages > reglages-signaler > "Signaler"',
    'POST /groups/:id/report {}',
  ],
  'pin a message': [
    'DirectChat emojis!',
    '~bulle-text > menu-message-action-pin',
    'PATCH /conversations/:id/pin {"messageId":":id"}',
  ],
  'star a message': [
    'DirectChat emojis!',
    '~bulle-text > menu-message-action-star',
    'POST /conversations/:id/messages/:id/star',
  ],
  'hide a message': [
    'DirectChat emojis!',
    '~bulle-text > menu-message-action-hide',
    'POST /conversations/:id/messages/:id/hide',
  ],
  'take a message back': [
    'DirectChat emojis!',
    'chat-saisie-champ=À effacer > chat-saisie-envoyer > ~"À effacer" > menu-message-action-delete > "Supprimer"',
    'DELETE /conversations/:id/messages/:id',
  ],
  'pin a chat': [
    'MainFlow Social discussions',
    '~discussion-* > menu-discussion-action-epingler',
    'PUT /conversations/:id/pinned {"pinned":true}',
  ],
  'mute a chat': [
    'MainFlow Social discussions',
    '~discussion-* > menu-discussion-action-silence',
    'POST /conversations/:id/mute',
  ],
  'block a message request': [
    'RequestsScreen',
    'demande-ouvrir-* > demande-bloquer > "Bloquer"',
    'POST /conversations/{1}/block',
  ],
  'block a message request from its menu': [
    'RequestsScreen',
    '~demande-ouvrir-* > demande-menu-bloquer > "Bloquer"',
    'POST /conversations/{1}/block',
  ],
  'accept a friend in the news': [
    'NotificationsScreen all',
    '"Accepter, awa*"',
    'POST /social/friends/request/{awa}-:id/respond {"action":"ACCEPT"}',
  ],
  'decline a challenge in the news': [
    'NotificationsScreen all',
    '"Refuser, lea_m*"',
    'POST /social/challenges/:id/respond {"action":"DECLINE"}',
  ],
  'accept a friend in the list': [
    'FriendsListScreen',
    '"Demandes*" > "Accepter, karim_b"',
    'POST /social/friends/request/{karim_b}-:id/respond {"action":"ACCEPT"}',
  ],
  'decline a friend in the list': [
    'FriendsListScreen',
    '"Demandes*" > "Refuser, karim_b"',
    'POST /social/friends/request/{karim_b}-:id/respond {"action":"DECLINE"}',
  ],
  'remove a friend': ['FriendsListScreen', '~ami-* > ami-menu-retirer > "Retirer"', 'DELETE /social/friends/{1}'],
  'stop following': ['FollowersListScreen', 'abonne-suivre-* > "Ne plus suivre"', 'DELETE /social/follow/{1}'],
  'withdraw a friend request': [
    'FriendProfileScreen stranger',
    'profil-action-ajouter > profil-action-demandeEnvoyee > "Retirer"',
    'DELETE /social/friends/request/:id',
  ],
  'report a player': [
    'FriendProfileScreen menu',
    'menu-profil-ami-signaler > "Spam*" > signalement-envoyer',
    'POST /social/users/:id/report {"category":"SPAM","alsoBlock":false}',
  ],
  'decline a challenge at home': [
    'MainFlow Home',
    'accueil-defi-refuser',
    'POST /social/challenges/:id/respond {"action":"DECLINE"}',
  ],
  'withdraw a challenge': [
    'DirectChat every kind of message',
    'cta-cancel-challenge > "Retirer*"',
    'DELETE /social/challenges/:id',
  ],
  'report a post': [
    'PostDetail page',
    'publication-menu > feed-action-report > "Spam*" > signalement-envoyer',
    'POST /reports {"targetType":"FEED_POST","targetId":":id","reason":"SPAM"}',
  ],
  'hide an author': [
    'MainFlow Social',
    'publication-menu > feed-action-hide > "Ne plus voir*"',
    'POST /feed/hide {"postId":":id","reason":"not_interested_author"}',
  ],
  'delete a post': ['UserPosts', 'publication-menu > feed-action-delete > "Supprimer"', 'DELETE /feed/posts/:id'],
  'contest a result': [
    'MyBets',
    'mes-paris-segment-finis > "Contester le résultat" > contestation-motif=Le score était de deux partout. > contestation-envoyer',
    'POST /events/:id/dispute {"reason":"Le score était de deux partout."}',
  ],
  'report a klash': [
    'WallBetDetail menu',
    'ce-klash-signaler > "Spam*" > signalement-envoyer',
    'POST /reports {"targetType":"WALL_BET","targetId":":id","reason":"SPAM"}',
  ],
  'delete a status': ['StatusArchiveScreen', 'souvenir-supprimer-* > "Supprimer"', 'DELETE /status/{1}'],
  'hide the statuses of a friend': [
    'StatusViewer klash',
    'statut-menu > statut-masquer',
    'POST /status/mute/:id {"mode":"HIDDEN"}',
  ],
  'let friends alone write': [
    'ConfidentialiteScreen!',
    'confidentialite-messages > choix-messages-FRIENDS',
    'PATCH /users/me/privacy {"dmPolicy":"FRIENDS"}',
  ],
  'sign out one device': ['SecuriteScreen!', 'securite-deconnecter-* > "Déconnecter"', 'DELETE /auth/sessions/{1}'],
  'take a limit away': [
    'JeuResponsableScreen limit',
    'limite-rapide-1000 > limite-enregistrer > limite-maxBetAmount-modifier > limite-retirer',
    'PUT /users/me/gambling-limits {"maxBetAmount":null}',
  ],
  'keep a limit after all': [
    'JeuResponsableScreen limit',
    'limite-rapide-1000 > limite-enregistrer > limite-maxBetAmount-modifier > limite-retirer > limite-maxBetAmount-modifier > limite-annuler-attente',
    'PUT /users/me/gambling-limits {"maxBetAmount":100000}',
  ],
  'exclude oneself': [
    'JeuResponsableScreen limit!',
    'exclusion-ouvrir-MONTHS_6 > exclusion-demander > exclusion-confirmer',
    'POST /users/me/self-exclusion {"duration":"MONTHS_6"}',
  ],
  'wear an item': [
    'InventoryScreen',
    'collection-retirer-* > collection-equiper-*',
    'POST /shop/equip {"shopItemId":"klash_texture-grain"}',
  ],
  'submit a pack': ['PackEditor open', 'editeur-soumettre', 'POST /sonic-sticker-packs/pack-25/submit'],
  'sign out other devices': [
    'SecuriteScreen!',
    'securite-deconnecter-autres > "Déconnecter"',
    'POST /auth/sessions/revoke-others',
  ],
};

const IN_PASSING = /\/(view|read)$|^\/(notifications|regional)\/preferences$/;
const ID = /[0-9a-f]{8}-[0-9a-f-]{27}/g;

function find(page: Page, step: string) {
  const word = step.replaceAll('"', '');
  const name = word.includes('*') ? new RegExp(`^${word.replace('*', '')}`) : word;
  if (word === step) return page.getByTestId(name).filter({ visible: true }).first();
  const named = page.getByRole('button', { name, exact: true }).or(page.getByText(name, { exact: true }));
  return named.filter({ visible: true }).last();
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

    const sent: Request[] = [];
    page.on('request', (one) => {
      const path = new URL(one.url()).pathname.replace('/api/v1', '');
      if (['GET', 'OPTIONS'].includes(one.method()) || !one.url().includes('/api/v1') || IN_PASSING.test(path)) return;
      sent.push(one);
    });
    const met: string[] = [];
    for (const step of [...(where.endsWith('!') ? [] : visit.taps), ...taps.split(' > ')]) {
      const [, hold, control = '', text] = step.match(/^(~?)([^=]+)(?:=(.*))?$/) ?? [];
      const target = find(page, control);
      if (control.endsWith('*')) met.push((await target.getAttribute('data-testid'))?.slice(control.length - 1) ?? '');
      // What earlier steps have sent is no part of the gesture.
      sent.length = 0;
      if (text !== undefined) await target.fill(text);
      else if (hold) await target.click({ delay: 700 });
      else await target.tap();
    }
    await expect.poll(() => sent.length, { timeout: 10_000 }).toBeGreaterThan(0);
    const idOf = (who: string) => met[Number(who) - 1] ?? sandbox.world.findMember(who)?.id ?? '';
    const expected = request.replace(/\{(\w+)\}/g, (_, who) => idOf(who));
    const ids = new Set(expected.match(ID) ?? []);
    const [first] = sent;
    const said = [first?.method(), first?.url().split('/api/v1')[1], first?.postData()].filter(Boolean).join(' ');
    expect(said.replace(ID, (id) => (ids.has(id) ? id : ':id'))).toBe(expected);
    expect((await first?.response())?.ok()).toBe(true);
  });
}
