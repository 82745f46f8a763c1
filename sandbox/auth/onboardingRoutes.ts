import { Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn } from '../base/requests.ts';
import type { OnboardingStep } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { eventRecord } from '../events/eventRecords.ts';
import { isOpen } from '../events/eventSearch.ts';

/** In the order in which a newcomer meets them; null means finished. */
const STEPS: (OnboardingStep | null)[] = ['USERNAME', 'STARTING_BALANCE', 'FIRST_BET', 'NOTIFICATIONS', null];

export function onboardingRoutes(world: World) {
  const routes = new Hono();

  routes.patch('/onboarding/step', async (c) => {
    const member = signedIn(world, c);
    const { step: asked } = await bodyOf(c);
    const step = STEPS.find((one) => one === asked);
    if (step === undefined) throw new Refusal(400, "Cette étape n'existe pas.");
    if (STEPS.indexOf(step) < STEPS.indexOf(member.onboardingStep)) {
      const details = { code: 'onboarding_step_backwards', currentStep: member.onboardingStep };
      throw new Refusal(409, 'Cette étape est déjà passée.', details);
    }
    member.onboardingStep = step;
    return c.json({ step });
  });

  routes.post('/onboarding/preferences', async (c) => {
    const member = signedIn(world, c);
    const { thematics } = await bodyOf(c);
    member.interests = Array.isArray(thematics) ? thematics.map(String) : [];
    return c.json({ thematics: member.interests });
  });

  /** A lively two-sided event among the member's interests, which stays open long enough. */
  routes.get('/onboarding/tutorial-event', (c) => {
    const member = signedIn(world, c);
    const open = world.events.filter((event) => isOpen(world, event) && event.outcomes.length === 2);
    const liked = open.filter(({ thematic }) => member.interests.includes(thematic));
    const [event] = (liked.length ? liked : open).sort(
      (one, other) => world.market.betsOn(other.id).length - world.market.betsOn(one.id).length,
    );
    if (!event) throw notFound();
    return c.json(eventRecord(world, event, member));
  });

  routes.get('/users/username-available', (c) => {
    const wanted = c.req.query('username') ?? '';
    if (!/^\w{3,20}$/.test(wanted)) throw new Refusal(422, 'Ce pseudo ne convient pas.');
    if (!world.members.some(({ username }) => username.toLowerCase() === wanted.toLowerCase())) {
      return c.json({ available: true, reason: null });
    }
    const stem = wanted.slice(0, 16);
    const suggestions = [`${stem}_${world.random.between(10, 99)}`, `le_${stem}`, `${stem}_zuv`];
    return c.json({ available: false, reason: 'taken', suggestions });
  });

  return routes;
}
