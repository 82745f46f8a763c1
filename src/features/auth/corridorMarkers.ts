import { devLog } from '#/core/devLog';
import { keyValue } from '#/platform/keyValue';

// What the sign-up corridor remembers before there is an account.

const INTERESTS = '@zebrolan_onboarding_interests';
const FIRST_BET = '@zebrolan_onboarding_first_bet_marker_shown';

export const saveLocalInterests = (interests: readonly string[]) =>
  keyValue
    .setItem(INTERESTS, JSON.stringify(interests))
    .catch((error: unknown) => devLog('[onboarding] saveLocalInterests failed:', error));

export async function getLocalInterests(): Promise<string[]> {
  try {
    const list: unknown = JSON.parse((await keyValue.getItem(INTERESTS)) || '[]');
    return Array.isArray(list) ? list.filter((one) => typeof one === 'string') : [];
  } catch (error) {
    devLog('[onboarding] getLocalInterests failed:', error);
    return [];
  }
}

export const clearLocalInterests = () =>
  keyValue.removeItem(INTERESTS).catch((error: unknown) => devLog('[onboarding] clearLocalInterests failed:', error));

export const getFirstBetMarkerShown = () =>
  keyValue.getItem(FIRST_BET).then(
    (value) => value === '1',
    (error: unknown) => {
      devLog('[onboarding] getFirstBetMarkerShown failed:', error);
      return false;
    },
  );

export const setFirstBetMarkerShown = () =>
  keyValue
    .setItem(FIRST_BET, '1')
    .catch((error: unknown) => devLog('[onboarding] setFirstBetMarkerShown failed:', error));

let landing = false;

export const markOnboardingZarnelLanding = () => {
  landing = true;
};

/** True for the first reader after each mark. */
export function consumeOnboardingZarnelLanding() {
  const marked = landing;
  landing = false;
  return marked;
}
