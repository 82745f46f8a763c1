import { Hono } from 'hono';
import { DAY } from '../base/clock.ts';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';
import { keepUpload } from '../pictures/uploads.ts';
import { achievementsOf, levelOfMember, winStreakOf } from '../progression/records.ts';
import { blocksIn } from '../social/blocks.ts';
import { followedBy } from '../social/follows.ts';
import { relationOf } from '../social/relations.ts';
import { cardOf, memberCard } from './memberRecords.ts';

const DAYS_BETWEEN_NAMES = 30;
const LONGEST_BIO = 200;
const LARGEST_PICTURE = 10_000_000;

/** The public path in an address that this server gave out. */
const pictureIn = (address: unknown) =>
  typeof address === 'string' ? /\/image\/upload\/v1\/([\w/-]+)\.png$/.exec(address)?.[1] : undefined;

export function profileRoutes(world: World) {
  const { clock, market } = world;
  const routes = new Hono();
  const daysLeft = ({ renamedAt }: Member) =>
    renamedAt === undefined ? 0 : Math.max(0, DAYS_BETWEEN_NAMES - (clock.now() - renamedAt) / DAY);

  function rename(member: Member, wanted: unknown) {
    if (wanted === member.username) return;
    if (typeof wanted !== 'string' || !/^\w{3,20}$/.test(wanted)) throw new Refusal(422, 'Ce pseudo ne convient pas.');
    const owner = world.findMember(wanted);
    if (owner && owner !== member) throw new Refusal(409, 'Ce pseudo est déjà pris.', { code: 'username_taken' });
    if (daysLeft(member) > 0) {
      throw new Refusal(400, 'Ton pseudo ne change que tous les 30 jours.', { code: 'username_change_too_soon' });
    }
    member.username = wanted;
    member.renamedAt = clock.now();
  }

  routes.patch('/users/profile', async (c) => {
    const member = signedIn(world, c);
    const { username, bio, avatarUrl, coverUrl } = await bodyOf(c);
    if (bio !== undefined && (typeof bio !== 'string' || [...bio].length > LONGEST_BIO)) {
      throw new Refusal(422, 'Cette bio est trop longue.');
    }
    if (username !== undefined) rename(member, username);
    if (typeof bio === 'string') member.bio = bio;
    if (avatarUrl !== undefined) member.avatar = pictureIn(avatarUrl);
    if (coverUrl !== undefined) member.cover = pictureIn(coverUrl);
    return c.json({ ...memberCard(world, member), bio: member.bio ?? '', coverUrl: pictureUrl(world, member.cover) });
  });

  routes.get('/users/me/profile', (c) => {
    const member = signedIn(world, c);
    const daysUntilUsernameChange = daysLeft(member);
    return c.json({
      ...memberCard(world, member),
      email: member.email,
      coverUrl: pictureUrl(world, member.cover),
      level: levelOfMember(world, member.id),
      canChangeUsername: daysUntilUsernameChange === 0,
      daysUntilUsernameChange,
    });
  });

  function profileOf(member: Member) {
    const settled = market.betsOf(member.id).filter(({ status }) => status === 'WON' || status === 'LOST');
    const won = settled.filter(({ status }) => status === 'WON');
    const run = winStreakOf(world, member.id);
    const paid = won.reduce((sum, { winAmount = 0 }) => sum + winAmount, 0);
    return {
      ...cardOf(world, member.id),
      coverUrl: pictureUrl(world, member.cover),
      bio: member.bio,
      memberSince: new Date(member.joinedAt).toISOString(),
      rank: '',
      globalRank: 0,
      totalBets: market.betsOf(member.id).length,
      totalWins: won.length,
      winRate: settled.length ? (won.length / settled.length) * world.oneForm(1, 100) : 0,
      profit: paid - settled.reduce((sum, { amount }) => sum + amount, 0),
      currentStreak: run.current,
      bestStreak: run.best,
      friendsCount: member.friends.length,
    };
  }

  routes.get('/profile/me', (c) => {
    const member = signedIn(world, c);
    return c.json({ ...profileOf(member), ...achievementsOf(world, member, c), email: member.email });
  });

  routes.get('/profile/:id', (c) => {
    const viewer = signedIn(world, c);
    const member = world.members.find(({ id }) => id === c.req.param('id'));
    if (!member) throw new Refusal(404, "Ce membre n'existe pas.");
    if (member.blocked || blocksIn(world).between(viewer.id, member.id))
      throw new Refusal(403, 'Ce membre est introuvable.');
    const { achievements, achievementCount } = achievementsOf(world, member, c);
    return c.json({
      ...profileOf(member),
      achievements,
      achievementCount,
      ...relationOf(world, viewer, member),
      isFriend: viewer.friends.includes(member.id),
      isFollowing: followedBy(world, viewer).has(member.id),
      isFollowedBy: followedBy(world, member).has(viewer.id),
    });
  });

  routes.post('/media/upload/:kind{avatar|cover}', async (c) => {
    const member = signedIn(world, c);
    const { file } = await c.req.parseBody();
    if (!(file instanceof File) || !/^image\/(jpeg|png|webp)$/.test(file.type)) {
      throw new Refusal(400, "Ce format d'image n'est pas accepté.");
    }
    if (file.size > LARGEST_PICTURE) throw new Refusal(413, 'Cette image est trop lourde.');
    const name = world.random.id();
    keepUpload(name, file.type, await file.arrayBuffer());
    member[c.req.param('kind') === 'cover' ? 'cover' : 'avatar'] = `uploads/${name}`;
    return c.json({ url: pictureUrl(world, `uploads/${name}`) });
  });

  // Nobody can click the link of a mail here: the address changes at once.
  routes.post('/users/me/email/change', async (c) => {
    const member = signedIn(world, c);
    const { newEmail, code } = await bodyOf(c);
    const address = text(newEmail).toLowerCase();
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(address)) throw new Refusal(400, 'Cette adresse est invalide.');
    const owner = world.findMember(address);
    if (owner === member) throw new Refusal(400, "C'est ton adresse actuelle.");
    if (owner) throw new Refusal(409, 'Cette adresse est déjà utilisée.');
    world.mailbox.checkCode(member.email, 'EMAIL_CHANGE', code);
    member.email = address;
    return c.json({ verificationSentTo: address });
  });

  return routes;
}
