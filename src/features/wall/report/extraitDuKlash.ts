import type { Klash } from '#/features/wall/klash';

/** What a report quotes. No place shows the taunt of an anonymous klash. */
export const extraitDuKlash = ({ eventTitle, taunt, isAnonymous }: Klash) =>
  [eventTitle, isAnonymous ? null : taunt].filter((texte) => texte?.trim()).join(' — ');
