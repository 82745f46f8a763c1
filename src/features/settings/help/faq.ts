/*
 * Turns the French and English help texts into flat lists of topics and entries, and answers the
 * lookups made on them. Both languages are built once, when the module loads, and kept in FAQ; the
 * functions below filter or search those shared lists and leave them unchanged. A caller first
 * narrows the app's language with langueFAQ, then passes the result on to the others.
 */
import { normaliserRecherche } from '#/features/events/pickers/normaliserRecherche';
import { espacerFrancais } from '#/i18n/frenchSpacing';
import { ENGLISH_FAQ } from './content/en';
import { FRENCH_FAQ } from './content/fr';
import { type FAQContent, ICONES_SUJET, type TopicId } from './topics';

type Language = 'fr' | 'en';

/**
 * One question in one language. The id is the same in both languages, so it is unique within a
 * language's list but not across the two; categoryId ties the entry back to its topic.
 */
export interface FAQEntry {
  id: string;
  categoryId: TopicId;
  question: string;
  answer: string;
  keywords: string[];
}

interface FAQCategory {
  id: TopicId;
  title: string;
  description: string;
}

/**
 * Shown in this order, which is neither the order of the topics nor that of the ids.
 */
const QUESTIONS_FREQUENTES = ['bet_5', 'bet_2', 'soc_2'];
const MOST_RESULTS = 10;
export const SHORTEST_QUERY = 2;

/**
 * The typeset function is the one thing that differs between languages. Titles and keywords do not
 * pass through it.
 */
function read(content: FAQContent, typeset: (text: string) => string) {
  // The keys of ICONES_SUJET set the order of the topics, and through it the order of the entries
  // and of the search results. A topic without a key there would appear nowhere, even with texts
  // written for it.
  const ids = Object.keys(ICONES_SUJET) as TopicId[];
  const categories = ids.map(
    (id): FAQCategory => ({ id, title: content[id].title, description: typeset(content[id].description) }),
  );
  // Flattens the topics into one list, giving each entry the id of the topic it came from. Within
  // a topic, the entries keep the order in which the questions were written.
  const entries = ids.flatMap((categoryId) =>
    Object.entries(content[categoryId].questions).map(
      ([id, [question, answer, keywords]]): FAQEntry => ({
        id,
        categoryId,
        question: typeset(question),
        answer: typeset(answer),
        keywords: keywords.split(', '),
      }),
    ),
  );
  return { categories, entries };
}

/**
 * String returns a string unchanged, so it stands as the typesetter that does nothing for English.
 */
const FAQ = { fr: read(FRENCH_FAQ, espacerFrancais), en: read(ENGLISH_FAQ, String) };

export const FAQ_DATA = FAQ.fr.entries;

/**
 * A missing language, null and anything that does not start with "en" all lead to French: "en-US"
 * gives "en", while "es" and undefined give "fr".
 */
export const langueFAQ = (language?: string | null): Language => (language?.startsWith('en') ? 'en' : 'fr');
export const faqDe = (language: Language) => FAQ[language].entries;
export const categoriesDe = (language: Language) => FAQ[language].categories;

/**
 * Takes any string, so an unknown topic id gives an empty list and not an error.
 */
export const getFAQByCategory = (categoryId: string, language: Language) =>
  faqDe(language).filter((entry) => entry.categoryId === categoryId);

/** The first entries that hold every word of the query. */
export function searchFAQ(query: string, language: Language = 'fr') {
  // Phones type a curly apostrophe; our texts have the plain one.
  const wanted = normaliserRecherche(query).replaceAll('’', "'");
  // The length is measured after normalising, on the text that is really compared. Below two
  // characters nearly all entries would match, so none are returned.
  if (wanted.length < SHORTEST_QUERY) return [];
  const terms = wanted.split(/\s+/);
  const found = faqDe(language).filter(({ question, answer, keywords }) => {
    // Question, answer and keywords are joined into one text, so the words of a query may be found
    // in different fields and in any order. They match inside longer words too: "refund pena"
    // finds bet_3 through its keyword "refund" and the "penalty" of its answer.
    const text = normaliserRecherche([question, answer, ...keywords].join(' '));
    return terms.every((term) => text.includes(term));
  });
  // Results are not ranked; the cut keeps the first ten in topic order.
  return found.slice(0, MOST_RESULTS);
}

/**
 * An id that is not among the entries gives an empty array, which flatMap removes, so the result
 * can be shorter than the list of ids but has no gaps. The default is French; for English, pass
 * faqDe('en').
 */
export const questionsFrequentes = (entries = FAQ_DATA) =>
  QUESTIONS_FREQUENTES.flatMap((id) => entries.find((entry) => entry.id === id) ?? []);

/**
 * Pairs each topic with its number of questions, 6 for betting, and leaves out topics that have
 * none, so a list built from this does not lead to an empty page.
 */
export const sujets = (language: Language = 'fr') =>
  categoriesDe(language)
    .map(({ id, title }) => ({ id, titre: title, nombre: getFAQByCategory(id, language).length }))
    .filter(({ nombre }) => nombre > 0);
