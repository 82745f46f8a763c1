import { MEMBER_KEYS } from '#/core/session/memberKeys';
import { keyValue } from '#/platform/keyValue';

const SWITCHED_OFF = MEMBER_KEYS.bannersOff;

let isOff = false;
let wasSet = false;
let reading: Promise<boolean> | undefined;

export const bandeauDansLAppCoupe = () => isOff;

/** Whether banners are switched off. The store is read once; a choice made meanwhile wins. */
export function chargerBandeauDansLApp() {
  reading ??= keyValue.getItem(SWITCHED_OFF).then(
    (stored) => {
      if (!wasSet) isOff = stored === 'true';
      return isOff;
    },
    () => isOff,
  );
  return reading;
}

export function poserBandeauDansLApp(isEnabled: boolean) {
  isOff = !isEnabled;
  wasSet = true;
  reading = Promise.resolve(isOff);
  (isOff ? keyValue.setItem(SWITCHED_OFF, 'true') : keyValue.removeItem(SWITCHED_OFF)).catch(() => {});
}

/** Follows the account's choice, and switches banners on again for the next member. Answers how to stop waiting. */
export function alignerBandeauSurLeCompte(
  isSignedIn: boolean,
  wasSignedIn: boolean,
  fetchPreferences: () => Promise<{ inAppEnabled?: boolean }>,
) {
  let isCancelled = false;
  chargerBandeauDansLApp();
  if (isSignedIn) {
    fetchPreferences().then(
      ({ inAppEnabled = true }) => isCancelled || poserBandeauDansLApp(inAppEnabled),
      () => {},
    );
  } else if (wasSignedIn) poserBandeauDansLApp(true);
  return () => {
    isCancelled = true;
  };
}

export function reinitialiserBandeauDansLApp() {
  isOff = false;
  wasSet = false;
  reading = undefined;
}
