import { type Context, Hono } from 'hono';
import { html } from 'hono/html';
import { totp } from '../auth/totp.ts';
import { REFUSAL_CODES } from '../betting/betRefusals.ts';
import { betsToSettle, settleNow } from '../betting/settleNow.ts';
import type { Life } from '../life.ts';
import { giveDailyReward } from '../progression/dailyReward.ts';
import { publishRelease, RELEASE_STATES } from '../release/release.ts';
import { reviewPacks } from '../stickers/packs.ts';
import { MISHAPS, type Mishap, type Mishaps } from './mishaps.ts';
import { Refusal } from './refusal.ts';
import { bodyOf } from './requests.ts';
import type { Member } from './types.ts';
import type { World } from './world.ts';

type Html = ReturnType<typeof html>;

const page = (title: string, content: Html) => html`<!doctype html>
<html lang="fr">
  <meta charset="utf-8" /><meta name="viewport" content="width=device-width" /><title>${title}</title>
  <style>
    body { font: 16px/1.5 system-ui, sans-serif; max-width: 40rem; margin: 2rem auto; padding: 0 1rem; background: #0b0c0e; color: #f2f3f5 }
    a { color: inherit } h2 { font-size: 1rem; margin: 2rem 0 .5rem } small, label { color: #9ca3ab }
    li, form { list-style: none; background: #17191c; border-radius: 14px; padding: .8rem 1rem; margin: .5rem 0 } ul { padding: 0 }
    strong { font-size: 1.5rem; letter-spacing: .12em; display: block; user-select: all }
    form { display: flex; flex-wrap: wrap; gap: .8rem; align-items: center }
    [type=number] { width: 5rem } select { max-width: 100% } pre { overflow: auto }
    input, select, button { font: inherit; color: inherit; background: #26292e; border: 0; border-radius: 8px; padding: .4rem .6rem }
    button { background: #11b981; color: #04150e; cursor: pointer }
  </style>
  <p><a href="/">Zebrolan</a> · <a href="/mail">Emails</a> · <a href="/sandbox">Incidents</a></p>
  <h1>${title}</h1>
  ${content}
</html>`;

const minutesAgo = (ms: number) => (ms < 60_000 ? "à l'instant" : `il y a ${Math.floor(ms / 60_000)} min`);

const wantsJson = (c: Context) => !(c.req.header('accept') ?? '').includes('text/html');

/** For a person who tries the app: the codes it sent by e-mail, and ways to make things go wrong. */
export function createPages(world: World, mishaps: Mishaps, life: Life) {
  const pages = new Hono();
  const { mails } = world.mailbox;

  pages.get('/mail', (c) => {
    if (wantsJson(c)) return c.json(mails);
    const now = world.clock.now();
    const apps = world.members.filter(({ twoFactor }) => twoFactor);
    const mail = mails.map(
      ({ to, subject, code, at }) =>
        html`<li><small>${to} · ${minutesAgo(now - at)}</small><br />${subject}<strong>${code}</strong></li>`,
    );
    const codes = apps.map(
      ({ username, twoFactor }) =>
        html`<li><small>${username}</small><strong>${totp(twoFactor?.secret ?? '', now)}</strong></li>`,
    );
    const content = html`<meta http-equiv="refresh" content="5" />
      ${mails.length ? html`<ul>${mail}</ul>` : html`<p>Aucun email pour l'instant.</p>`}
      <h2>Codes des applications d'authentification</h2><ul>${codes}</ul>`;
    return c.html(page('Emails', content));
  });

  pages.get('/sandbox', (c) => {
    const state = { mishaps: mishaps.planned(), maintenance: world.maintenance, money: world.market.audit() };
    if (wantsJson(c)) return c.json(state);
    // The latest bet of whoever is trying the app comes first.
    const isHere = ({ id }: Member) => Number(world.channel.isOnline(id));
    const bets = betsToSettle(world)
      .sort((one, other) => isHere(other.member) - isHere(one.member) || other.bet.createdAt - one.bet.createdAt)
      .map(({ member, bet, event }) => html`<option value="${bet.id}">${member.username} · ${event.title}</option>`);
    const content = html`
      <form method="post" action="/sandbox/settle">
        <select name="betId" aria-label="Pari à résoudre" style="width: 100%">${bets}</select>
        <button name="wins" value="true">Faire gagner</button>
        <button name="wins" value="false">Faire perdre</button>
      </form>
      <form method="post" action="/sandbox/daily-reward">
        <button>Donner la récompense du jour</button><label>fêtée à la prochaine ouverture de l'app</label>
      </form>
      <form method="post" action="/sandbox/review-packs">
        <button>Valider les packs soumis</button>
        <button name="reason" value="Un des sons ne respecte pas nos règles.">Les refuser</button>
      </form>
      <form method="post" action="/sandbox/mishaps">
        <select name="kind">${MISHAPS.map((kind) => html`<option>${kind}</option>`)}</select>
        <label>requête <input name="route" placeholder="POST /bets" size="14" /></label>
        <label>fois <input name="times" type="number" value="1" min="1" max="999" /></label>
        <label>secondes <input name="seconds" type="number" value="2" min="0" max="600" /></label>
        <select name="code">${REFUSAL_CODES.map((code) => html`<option>${code}</option>`)}</select>
        <label><input type="checkbox" name="afterwards" value="true" /> une fois le travail fait</label>
        <button>Ajouter</button>
      </form>
      <form method="post" action="/sandbox/maintenance">
        <select name="mode"><option value="">Ouvert</option><option>READ_ONLY</option><option>LOCKDOWN</option></select>
        <button>Appliquer</button>
      </form>
      <form method="post" action="/sandbox/release">
        <select name="state" aria-label="Version publiée">${RELEASE_STATES.map((one) => html`<option>${one}</option>`)}</select>
        <button>Publier une version</button><label>lue à la prochaine ouverture de l'app</label>
      </form>
      <form method="post" action="/sandbox/clear"><button>Tout remettre en ordre</button></form>
      <pre>${JSON.stringify(state, null, 2)}</pre>`;
    return c.html(page('Incidents', content));
  });

  const change = (name: string, apply: (given: Record<string, unknown>) => void) =>
    pages.post(`/sandbox/${name}`, async (c) => {
      const isForm = c.req.header('content-type')?.includes('form');
      apply(isForm ? await c.req.parseBody() : await bodyOf(c));
      return isForm ? c.redirect('/sandbox', 303) : c.json({ ok: true });
    });

  change('mishaps', ({ kind, route, times = 1, seconds = 2, code, afterwards }) => {
    const known = MISHAPS.find((one) => one === kind);
    if (!known) throw new Refusal(400, `Choose one of ${MISHAPS.join(', ')}.`);
    const details: Omit<Mishap, 'kind'> = {
      route: String(route ?? ''),
      times: Number(times),
      seconds: Number(seconds),
      code: REFUSAL_CODES.find((one) => one === code),
    };
    mishaps.next(known, { ...details, afterwards: String(afterwards) === 'true' });
  });
  change('maintenance', ({ mode, endsAt }) => {
    const known = (['READ_ONLY', 'LOCKDOWN'] as const).find((one) => one === mode);
    world.maintenance = known ? { mode: known, ...(typeof endsAt === 'string' && { endsAt }) } : null;
  });
  change('settle', ({ betId, wins }) => settleNow(world, betId, String(wins) === 'true'));
  change('daily-reward', () => {
    for (const { id, password } of world.members)
      if (password || world.channel.isOnline(id)) giveDailyReward(world, id);
  });
  change('release', ({ state }) => publishRelease(world, state));
  change('review-packs', ({ reason }) => reviewPacks(world, reason ? String(reason) : null));
  change('clear', () => {
    publishRelease(world, 'current');
    mishaps.clear();
    world.maintenance = null;
  });
  change('step', ({ times = 1 }) => {
    for (let count = 0; count < Number(times); count += 1) life.step();
  });

  return pages;
}
