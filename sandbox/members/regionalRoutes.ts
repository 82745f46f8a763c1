import { Hono } from 'hono';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';

const CURRENCIES = [
  { code: 'XAF', exchangeRate: 1, symbol: 'FCFA' },
  { code: 'XOF', exchangeRate: 1, symbol: 'FCFA' },
];

export const regionalRoutes = (world: World) =>
  new Hono()
    .get('/regional/config', (c) => c.json({ currencies: CURRENCIES }))
    .get('/regional/currencies', (c) => c.json(CURRENCIES))
    .patch('/regional/preferences', async (c) => {
      const member = signedIn(world, c);
      const { currency, locale } = await bodyOf(c);
      member.currency = text(currency) || member.currency;
      member.locale = text(locale) || member.locale;
      return c.json({ ok: true });
    });
