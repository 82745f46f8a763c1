import { formatZuv } from '#/core/format/amounts';

/** An amount in hundredths, for a text that brings the unit itself. */
export const enZuv = (centimes: number) => formatZuv(centimes, { unite: false });
