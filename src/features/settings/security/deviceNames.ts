import type { ActiveSession } from '#/features/members/accountRecords';

type FamilleAppareil = 'android' | 'iphone' | 'ipad' | 'web' | 'inconnu';
type Described = Pick<ActiveSession, 'deviceLabel' | 'deviceName' | 'deviceInfo'>;

/** In this order: every browser calls itself Mozilla, also on a phone. */
const FAMILIES: [FamilleAppareil, RegExp][] = [
  ['ipad', /ipad/i],
  ['iphone', /iphone|ios|darwin|cfnetwork/i],
  ['android', /android|okhttp|dalvik/i],
  ['web', /mozilla|chrome|safari|firefox/i],
];

const ANDROID_MODEL = /Android [\d.]+; *([^;)]*?)(?: +Build\/[^;)]*)?[;)]/;
/** The mark of a web view, and what a browser says when it keeps the model to itself. */
const NO_MODEL = /^(|wv|k)$/i;

export const familleAppareil = (text?: string | null): FamilleAppareil =>
  FAMILIES.find(([, words]) => words.test(text ?? ''))?.[0] ?? 'inconnu';

export function modeleAppareil(text?: string | null) {
  const described = (text ?? '').trim();
  if (described && !/[/(]/.test(described)) return described;
  const model = ANDROID_MODEL.exec(described)?.[1]?.trim() ?? '';
  return NO_MODEL.test(model) ? null : model;
}

export const nomAppareil = ({ deviceLabel, deviceName, deviceInfo }: Described) =>
  deviceLabel?.trim() || deviceName?.trim() || modeleAppareil(deviceInfo);

/** Unlike for the name, the user agent comes first. */
export const familyOf = ({ deviceInfo, deviceLabel, deviceName }: Described) =>
  familleAppareil(deviceInfo || deviceLabel || deviceName);
