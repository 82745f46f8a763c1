import type { Visit } from './visit.ts';
import { MEMBER_VISITS, VISITOR_VISITS } from './visits.ts';

const listed = (table: Record<string, Visit | Visit[]>, isMember: boolean) =>
  Object.entries(table).flatMap(([route, visits]) =>
    [visits].flat().map(({ name, taps = [], leadsTo, ...visit }) => ({
      ...visit,
      title: name ? `${route} ${name}` : route,
      route,
      isMember,
      taps,
      shows: leadsTo ?? route,
    })),
  );

export const ALL_VISITS = [...listed(VISITOR_VISITS, false), ...listed(MEMBER_VISITS, true)];
