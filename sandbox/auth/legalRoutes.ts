import { Hono } from 'hono';
import { Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { meRecord } from '../members/memberRecords.ts';

export function legalRoutes(world: World) {
  const routes = new Hono();
  const current = () => ({ ...world.legal, termsUrl: '', privacyUrl: '' });

  routes.get('/legal/current', (c) => c.json(current()));

  routes.post('/users/me/legal-acceptance', async (c) => {
    const member = signedIn(world, c);
    const { termsVersion, privacyVersion } = await bodyOf(c);
    if (termsVersion !== world.legal.termsVersion || privacyVersion !== world.legal.privacyVersion) {
      const details = { code: 'legal_version_outdated', current: current() };
      throw new Refusal(409, 'De nouvelles conditions ont été publiées.', details);
    }
    member.acceptedTerms = text(termsVersion);
    member.acceptedPrivacy = text(privacyVersion);
    const { legalAcceptanceRequired, acceptedTermsVersion, acceptedPrivacyVersion } = meRecord(world, member);
    return c.json({ legalAcceptanceRequired, acceptedTermsVersion, acceptedPrivacyVersion });
  });

  return routes;
}
