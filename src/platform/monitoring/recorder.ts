import type { Attributes, Breadcrumb, CaptureContext, Monitoring } from './types';

export type * from './types';

/** All that was reported, for tests to read. */
export const reported = {
  breadcrumbs: [] as Breadcrumb[],
  exceptions: [] as { error: unknown; context?: CaptureContext }[],
  messages: [] as { message: string; context?: CaptureContext }[],
  counts: [] as { name: string; value: number; attributes?: Attributes }[],
  distributions: [] as { name: string; value: number; attributes?: Attributes }[],
  spans: [] as { name: string; operation?: string; ended: boolean; attributes?: Attributes }[],
  routes: [] as string[],
  user: null as { id: string; username?: string } | null,
};

export function clearReports() {
  for (const list of Object.values(reported)) if (Array.isArray(list)) list.length = 0;
  reported.user = null;
}

const openSpan = (name?: string) => reported.spans.findLast((span) => !span.ended && (!name || span.name === name));

export const monitoring: Monitoring = {
  start: () => {},
  connect: () => {},
  outliveErrors: () => {},
  breadcrumb: (crumb) => reported.breadcrumbs.push(crumb),
  captureException: (error, context) => reported.exceptions.push({ error, context }),
  captureMessage: (message, context) => reported.messages.push({ message, context }),
  setTag: () => {},
  count: (name, value, options) => reported.counts.push({ name, value, attributes: options?.attributes }),
  distribution: (name, value, options) => reported.distributions.push({ name, value, attributes: options?.attributes }),
  startSpan: (name, operation) => reported.spans.push({ name, operation, ended: false }),
  endSpan: (name, attributes) => {
    const span = openSpan(name);
    if (span) Object.assign(span, { ended: true, attributes });
  },
  endActiveSpan: () => {
    const span = openSpan();
    if (span) span.ended = true;
  },
  setUser: (user) => {
    reported.user = user;
  },
  trackRoute: (name) => reported.routes.push(name),
  flush: async () => {},
};
