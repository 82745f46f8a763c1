import type * as SentrySdk from '@sentry/react-native';
import type { CaptureContext, Monitoring } from './types';

export type * from './types';

let sentry: typeof SentrySdk | undefined;
const spans = new Map<string, SentrySdk.Span | undefined>();

/** A report that can't be made must never break what it reports on. */
function quietly(work: (sdk: typeof SentrySdk) => void) {
  if (!sentry) return;
  try {
    work(sentry);
  } catch {
    // Nothing sensible is left to do.
  }
}

const scope = ({ tags, extra, level }: CaptureContext = {}) => ({ tags, extra, level });

function endSpan(name: string, attributes: Record<string, string | number | boolean | undefined> = {}) {
  const span = spans.get(name);
  spans.delete(name);
  quietly(() => {
    span?.setAttributes(attributes);
    span?.end();
  });
}

export const monitoring: Monitoring = {
  start: (address, { version, environment }) => {
    if (!address) return;
    // Loaded only where reports are wanted: it is the largest package of the app.
    sentry = require('@sentry/react-native') as typeof SentrySdk;
    quietly((sdk) =>
      sdk.init({ dsn: address, release: version, environment, tracesSampleRate: 0.1, sendDefaultPii: false }),
    );
  },
  breadcrumb: (crumb) => quietly((sdk) => sdk.addBreadcrumb(crumb)),
  captureException: (error, context) => quietly((sdk) => sdk.captureException(error, scope(context))),
  captureMessage: (message, context) => quietly((sdk) => sdk.captureMessage(message, scope(context))),
  setTag: (name, value) => quietly((sdk) => sdk.setTag(name, value)),
  count: (name, value, options) => quietly((sdk) => sdk.metrics.count(name, value, options)),
  distribution: (name, value, options) => quietly((sdk) => sdk.metrics.distribution(name, value, options)),
  startSpan: (name, operation) =>
    quietly((sdk) => spans.set(name, sdk.startInactiveSpan({ name, op: operation, forceTransaction: true }))),
  endSpan,
  endActiveSpan: () => {
    const last = [...spans.keys()].at(-1);
    if (last) endSpan(last);
  },
  setUser: (user) => quietly((sdk) => sdk.setUser(user)),
  trackRoute: (name) => quietly((sdk) => sdk.setTag('route', name)),
  flush: async () => {
    await sentry?.flush().catch(() => false);
  },
};
