import { HEURE } from '#/core/format/dates';
import { keyValue } from '#/platform/keyValue';

const KEY = 'miseAJour.reportee';
const DELAI_REPORT_MS = 72 * HEURE;

export const reporter = (version: string, now = Date.now()) =>
  keyValue.setItem(KEY, JSON.stringify({ version, jusqua: now + DELAI_REPORT_MS })).catch(() => {});

/** For that very version: a newer one is offered at once. In doubt the offer shows. */
export async function estReportee(version: string, now = Date.now()): Promise<boolean> {
  try {
    const stored = JSON.parse((await keyValue.getItem(KEY)) ?? '{}');
    return stored.version === version && typeof stored.jusqua === 'number' && stored.jusqua > now;
  } catch {
    return false;
  }
}

export const effacerReport = () => keyValue.removeItem(KEY).catch(() => {});
