/** The help topics, in the order in which they are listed. */
export const ICONES_SUJET = {
  getting_started: 'rocket-outline',
  betting: 'pricetag-outline',
  cascade: 'sparkles-outline',
  wallet: 'wallet-outline',
  social: 'people-outline',
  xp_levels: 'star-outline',
  security: 'shield-outline',
  account: 'person-circle-outline',
};

export type TopicId = keyof typeof ICONES_SUJET;

type Question = [question: string, answer: string, keywords: string];

/** One language of the help centre. Answers are in the markup of `answerMarkup.ts`, keywords a comma apart. */
export type FAQContent = Record<TopicId, { title: string; description: string; questions: Record<string, Question> }>;
