/*
 * Drives the comments of posts and klashs in a browser, against a sandbox server whose `world` the
 * tests read and change directly. A test signs in first, then picks a post or klash and, where it
 * needs to, rewrites it in the world before the page shows it. Later checks read the page, and in
 * some tests the world too. Where a second person is needed, `friendsPhone` gives them a browser
 * context of their own, so the two sessions share neither cookies nor storage. Slow or refused
 * answers are staged with routes that wait for a promise.
 */
import type { Browser, Page } from '@playwright/test';
import { comment as commentOn } from '../sandbox/feed/postActs.ts';
import { feedIn } from '../sandbox/feed/posts.ts';
import { READY_MEMBERS } from '../sandbox/members/readyMembers.ts';
import { wallIn } from '../sandbox/wall/klashs.ts';
import { longPress } from './finger.ts';
import { isAccessible } from './isAccessible.ts';
import { expect, test } from './sandbox.ts';
import { startSignedIn } from './signedIn.ts';

/**
 * The text matches as a substring and without regard to case, so no comment in a test may contain
 * the text of another.
 */
const comment = (page: Page, text: string) =>
  page.locator('[data-testid^=commentaire-rangee-]').filter({ hasText: text, visible: true });

async function say(page: Page, text: string) {
  await page.getByTestId('commentaires-champ').fill(text);
  await page.getByTestId('commentaires-envoyer').tap();
  await expect(comment(page, text)).toBeVisible();
}

async function chooseInMenu(page: Page, text: string, choice: string) {
  const entry = page.getByTestId(`menu-commentaire-${choice}`);
  // The press lands on the text itself, not in the middle of the row, where something else may
  // lie.
  await longPress(page, comment(page, text).getByText(text), entry);
  await entry.tap();
  await expect(entry).toHaveCount(0);
}

/**
 * The caller has to close the context of the page it gets.
 */
async function friendsPhone(browser: Browser, server: string, path: string) {
  const page = await (await browser.newContext()).newPage();
  await startSignedIn(page, { server, member: READY_MEMBERS.friend });
  await page.goto(path);
  return page;
}

test('the author sees live what a friend does under their post', async ({ page, browser, sandbox: { url, world } }) => {
  const { id } = await startSignedIn(page, { server: url });
  const [post] = feedIn(world).posts;
  if (!post) throw new Error('The feed is empty.');
  // Starts the post from nothing, so that the counts below are exact: one heart shows as 1, three
  // comments as 3.
  Object.assign(post, { authorId: id, comments: [], reactions: new Map(), reposters: new Set() });
  // Emptying `reposters` leaves the posts that quote this one in the feed, so they are counted
  // before malo adds his. With 2 quotes the button has to show 3.
  const reposts = feedIn(world).posts.filter(({ quoted }) => quoted === post).length;
  const [malo] = await Promise.all([friendsPhone(browser, url, '/social'), page.goto(`/post/${post.id}`)]);
  await expect(page.getByTestId('commentaires-vide')).toBeVisible();
  // A loaded page doesn't prove that the live channel is open. Without this wait, malo's heart
  // could come before the author is listening.
  await expect.poll(() => world.channel.isOnline(id)).toBe(true);

  const card = malo.getByTestId(`fil-post-${post.id}`);
  await card.getByTestId('publication-coeur').tap();
  await expect(page.getByTestId('publication-coeur')).toContainText('1');
  await card.getByTestId('publication-republier').tap();
  await malo.getByTestId('republier-simple').tap();
  await expect(page.getByTestId('publication-republier')).toContainText(String(reposts + 1));
  await card.getByTestId('publication-commentaires').tap();
  await say(malo, 'Bien vu');
  await expect(malo.getByTestId('commentaires-titre')).toContainText('(1)');
  await comment(page, 'Bien vu').getByTestId('commentaire-repondre').tap();
  await expect(page.getByTestId('commentaires-champ')).toHaveValue('@malo ');
  await say(page, 'Merci');
  await comment(malo, 'Merci').getByTestId('commentaire-repondre').tap();
  await say(malo, 'De rien');
  await expect(comment(page, 'De rien')).toBeVisible();
  await expect(page.getByTestId('publication-commentaires')).toContainText('3');
  // Threads are one level deep. "De rien" answers "Merci", yet hangs on the first comment: for ids
  // a, b, c the parents are null, a, a and not null, a, b.
  expect(post.comments.map(({ parentId }) => parentId)).toEqual([null, post.comments[0]?.id, post.comments[0]?.id]);
  await isAccessible(page);

  await chooseInMenu(malo, 'Merci', 'reaction-🔥');
  await expect(comment(malo, 'Merci').getByTestId('commentaire-coeur')).toHaveText('🔥1');
  await chooseInMenu(malo, 'Merci', 'action-signaler');
  await expect(malo.getByTestId('commentaires-titre')).toHaveCount(0);
  // The dots stand for whatever kind of space is set inside the quotation marks.
  await expect(malo.getByText(/«.Merci.»/)).toBeVisible();
  await malo.context().close();
});

test('what others say shows at the top, and moves nothing that is read further down', async ({
  page,
  sandbox: { url, world },
}) => {
  const { id } = await startSignedIn(page, { server: url });
  const [post] = feedIn(world).posts;
  const other = world.members.find((member) => member.id !== id);
  if (!post || !other) throw new Error('Nobody has posted.');
  Object.assign(post, { authorId: id, comments: [] });
  // Hides the `say` of the top of the file: this one lets another member comment straight in the
  // world, without a browser. The text is also the id, so it must differ from call to call.
  const say = (content: string) => {
    const said = { id: content, authorId: other.id, content, createdAt: world.clock.now(), parentId: null };
    commentOn(world, post, { ...said, reactions: new Map() });
  };
  // Makes 30 comments, "Avis 10" to "Avis 39". With two digits throughout, no text is the
  // beginning of another, as "Avis 1" would be of "Avis 10".
  for (let count = 10; count < 40; count += 1) say(`Avis ${count}`);
  await page.goto(`/post/${post.id}`);
  await expect(comment(page, 'Avis 39')).toBeVisible();
  // The wheel scrolls what lies under the mouse, so the mouse goes over the list first.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 1300);
  const read = comment(page, 'Avis 28');
  await expect(read).toBeInViewport();
  const place = await read.boundingBox();
  // Set up before the comment is made, or a quick answer could pass unheard.
  const answered = page.waitForResponse(/comments\?/);
  say('Plus haut');
  await answered;
  // 30 comments and the new one make 31. Once the page shows that, it knows of the new comment,
  // and an unchanged `place` means that it was added without a jump.
  await expect(page.getByTestId('publication-commentaires')).toContainText('31');
  expect(await read.boundingBox()).toEqual(place);

  // Goes back further than the 1300 scrolled before, so the list surely ends at its top. From
  // there a new comment has to come into view without scrolling.
  await page.mouse.wheel(0, -5000);
  await expect(comment(page, 'Plus haut')).toBeInViewport();
  say('En haut');
  await expect(comment(page, 'En haut')).toBeInViewport();
});

test('a comment that is refused once its page has gone is back in the field', async ({
  page,
  sandbox: { url, world },
}) => {
  await startSignedIn(page, { server: url });
  const [post] = feedIn(world).posts;
  await page.goto('/social');
  await page.getByTestId(`fil-post-${post?.id}`).getByTestId('publication-commentaires').tap();
  // Holds the refusal back until the comments are closed; resolved any earlier, the answer could
  // still find the field open.
  const refusal = Promise.withResolvers<void>();
  // Catches addresses that end in `comments`. Reading the list puts a query behind that word, so
  // the list still loads from the server.
  await page.route(/comments$/, async (route) => {
    await refusal.promise;
    await route.fulfill({ status: 422, json: { message: 'Refusé' } });
  });
  await page.getByTestId('commentaires-champ').fill('Trop vite');
  await page.getByTestId('commentaires-envoyer').tap();
  await page.getByTestId('commentaires-fermer').tap();
  await expect(page.getByTestId('commentaires-champ')).toHaveCount(0);
  refusal.resolve();
  await expect(page.getByText("Ton commentaire n'est pas parti.")).toBeVisible();
  // Opening the same post again has to bring the refused text back, though its field was gone when
  // the refusal came.
  await page.getByTestId(`fil-post-${post?.id}`).getByTestId('publication-commentaires').tap();
  await expect(page.getByTestId('commentaires-champ')).toHaveValue('Trop vite');
});

test('a slow mention takes nobody away who writes on', async ({ page, sandbox: { url, world } }) => {
  await startSignedIn(page, { server: url });
  const [post] = feedIn(world).posts;
  const [first] = post?.comments ?? [];
  if (!first) throw new Error('The feed has no comment.');
  // Changed before the feed is opened, so that the page loads the comment with a mention in it.
  first.content = 'Et toi @rosalie ?';
  const answer = Promise.withResolvers<void>();
  // Lets the search through to the server only once `answer` is resolved, which leaves time to
  // type in between.
  await page.route('**/users/search**', (route) => answer.promise.then(() => route.continue()));
  await page.goto('/social');
  await page.getByTestId(`fil-post-${post?.id}`).getByTestId('publication-commentaires').tap();
  const mention = page.getByTestId('commentaires-liste').getByText('@rosalie');
  const found = page.waitForResponse('**/users/search**');
  await mention.tap();
  await page.getByTestId('commentaires-champ').fill('Je tape');
  answer.resolve();
  await found;
  // This tap needs the comments to be still on screen: had the late answer opened the profile, the
  // mention would be out of reach. With nothing typed in between, the second tap does open it.
  await mention.tap();
  await expect(page.getByTestId('profil-autre')).toContainText('rosalie');
});

test('an anonymous poster answers behind the mask, deletes a comment and closes the thread', async ({
  page,
  browser,
  sandbox: { url, world },
}) => {
  const { id } = await startSignedIn(page, { server: url });
  // Takes an open klash that nobody has taken up, so that malo is still offered the button to do
  // so.
  const klash = wallIn(world).all.find(({ status, takes }) => status === 'OPEN' && takes.length === 0);
  if (!klash) throw new Error('The wall is empty.');
  Object.assign(klash, { posterId: id, isAnonymous: true });
  const path = `/wall/${klash.id}`;
  await page.goto(path);
  await say(page, 'Qui ose');

  const malo = await friendsPhone(browser, url, path);
  await expect(comment(malo, 'Qui ose')).toContainText('Anonyme');
  await expect(malo.getByTestId('klash-detail-relever')).toBeVisible();
  const listed = malo.waitForResponse(/comments\?/);
  await say(malo, 'Moi bien sûr');
  // Reads the raw answer, not the page: a mask put on by the page alone would still send the
  // poster's name or id to malo's browser.
  expect(await (await listed).text()).not.toMatch(new RegExp(`noor|${id}`));

  await say(page, 'On verra');
  await chooseInMenu(page, 'Moi bien sûr', 'action-supprimer');
  await page.getByRole('button', { name: 'Supprimer', exact: true }).tap();
  await expect(comment(page, 'Moi bien sûr')).toHaveCount(0);
  // Malo's text is in the field before the thread is closed, so his sending can meet the closed
  // thread.
  await malo.getByTestId('commentaires-champ').fill('Trop tard');
  await page.getByTestId('klash-detail-menu').tap();
  await page.getByRole('switch').tap();
  await expect.poll(() => klash.commentsEnabled).toBe(false);

  // The klash is read again now and then: malo's page may know before the refusal tells it.
  const closed = malo.getByTestId('commentaires-fermes');
  await malo.getByTestId('commentaires-envoyer').or(closed).tap();
  await expect(closed).toBeVisible();
  // Three comments were accepted and one of them deleted, and "Trop tard" was refused: 3 - 1 = 2.
  expect(klash.commentCount).toBe(2);
  await malo.context().close();
});
