import type { CategoryKey } from '#/features/events/categories';
import type { EventThematic } from '#/features/events/thematics';

/** The subjects that a newcomer can choose, in the order in which they are shown. */
export const ONBOARDING_INTERESTS = [
  { key: 'POLITICS', labelKey: 'onboarding.interestPolitics' },
  { key: 'ENTERTAINMENT', labelKey: 'onboarding.interestEntertainment' },
  { key: 'SPORT', labelKey: 'onboarding.interestSport' },
  { key: 'ESPORTS_GAMING', labelKey: 'onboarding.interestEsportsGaming' },
  { key: 'BUSINESS', labelKey: 'onboarding.interestBusiness' },
  { key: 'TECH', labelKey: 'onboarding.interestTech' },
  { key: 'CRYPTO', labelKey: 'onboarding.interestCrypto' },
  { key: 'SCIENCE_SPACE', labelKey: 'onboarding.interestScienceSpace' },
  { key: 'CULTURE_SOCIETY', labelKey: 'onboarding.interestCultureSociety' },
  { key: 'OTHER', labelKey: 'onboarding.interestOther', muted: true },
] as const satisfies readonly { key: EventThematic; labelKey: string; muted?: true }[];

export type InterestKey = (typeof ONBOARDING_INTERESTS)[number]['key'];

export const INTEREST_TO_CATEGORY: Record<InterestKey, CategoryKey> = {
  POLITICS: 'politique',
  ENTERTAINMENT: 'divertissement',
  SPORT: 'sport',
  ESPORTS_GAMING: 'esports_gaming',
  BUSINESS: 'business',
  TECH: 'tech',
  CRYPTO: 'crypto',
  SCIENCE_SPACE: 'science_espace',
  CULTURE_SOCIETY: 'culture_societe',
  OTHER: 'autre',
};

export const ONBOARDING_MIN_INTERESTS = 3;

export const isInterest = (key: string): key is InterestKey => ONBOARDING_INTERESTS.some((one) => one.key === key);
