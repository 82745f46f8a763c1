import { createSessions } from '../auth/sessions.ts';
import { createTwoFactor } from '../auth/twoFactor.ts';
import { createCrowd } from '../betting/crowd.ts';
import { createMarket } from '../betting/market.ts';
import type { MatchTalk } from '../betting/matchTalk.ts';
import { createEvents } from '../events/createEvents.ts';
import { createMembers, PRIVACY_VERSION, TERMS_VERSION } from '../members/members.ts';
import { createChannel } from './channel.ts';
import { createClock } from './clock.ts';
import type { RememberedAnswers } from './idempotency.ts';
import { createLedger } from './ledger.ts';
import { createMailbox } from './mailbox.ts';
import { playThePast } from './past.ts';
import { createRandom } from './random.ts';

/** The one place that holds members, events and money. The same seed and start time give the same world. */
export function createWorld({ seed = 7, now = Date.now } = {}) {
  const clock = createClock(now);
  clock.hold(now());
  const random = createRandom(seed);
  const ledger = createLedger(clock, random.id);
  const market = createMarket(clock, random, ledger);
  const channel = createChannel();
  const members = createMembers(clock, random);
  const planned = createEvents(clock, random);
  const [ready, ...others] = members;
  if (!ready) throw new Error('The sandbox has no members.');
  const crowdOf = (some: typeof members) => createCrowd(clock, random, ledger, market, some);
  const playing = others.filter(({ blocked }) => !blocked);
  playThePast({ clock, random, ledger, market, crowd: crowdOf(playing), ready, members, events: planned });
  // From now on, nobody stakes the money of a member whom a person can sign in as.
  const crowd = crowdOf(playing.filter(({ password }) => !password));

  return {
    clock,
    random,
    ledger,
    market,
    channel,
    crowd,
    members,
    events: planned.map(({ event }) => event),
    sessions: createSessions(clock, channel, (id) => members.find((member) => member.id === id)),
    twoFactor: createTwoFactor(clock),
    mailbox: createMailbox(clock),
    answers: new Map() as RememberedAnswers,
    matchTalk: new Map() as MatchTalk,
    legal: { termsVersion: TERMS_VERSION, privacyVersion: PRIVACY_VERSION },
    maintenance: null as { mode: 'READ_ONLY' | 'LOCKDOWN'; endsAt?: string } | null,
    /** Where the form of an answer is left open, each world sends one of them. */
    oneForm: <Form>(...forms: [Form, ...Form[]]) => forms[seed % forms.length] as Form,
    /** The address under which pictures are served. */
    origin: 'http://localhost',
    findMember: (name: unknown) => {
      const wanted = typeof name === 'string' ? name.trim().toLowerCase() : '';
      return members.find(({ username, email }) => username.toLowerCase() === wanted || email.toLowerCase() === wanted);
    },
  };
}

export type World = ReturnType<typeof createWorld>;
