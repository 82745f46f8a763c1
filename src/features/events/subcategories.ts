import { type EventThematic, normalizeThematic } from './thematics';

interface ServedSubcategory {
  slug: string;
  labelFr: string;
  labelEn: string;
}

const entry = (slug: string, labelFr: string, labelEn = labelFr): ServedSubcategory => ({ slug, labelFr, labelEn });

/** The server's finer subjects. */
export const SUBCATEGORIES: Record<EventThematic, readonly ServedSubcategory[]> = {
  SPORT: [
    entry('football', 'Football'),
    entry('football-afrique', 'Football Afrique', 'African Football'),
    entry('basketball', 'Basketball'),
    entry('nba', 'NBA'),
    entry('tennis', 'Tennis'),
    entry('mma-boxe', 'MMA & Boxe', 'MMA & Boxing'),
    entry('f1', 'Formule 1', 'Formula 1'),
    entry('nfl', 'NFL'),
  ],
  ESPORTS_GAMING: [
    entry('lol', 'League of Legends'),
    entry('cs2', 'Counter-Strike 2'),
    entry('dota2', 'Dota 2'),
    entry('fifa-efootball', 'FIFA / eFootball'),
    entry('valorant', 'Valorant'),
  ],
  CRYPTO: [
    entry('bitcoin', 'Bitcoin'),
    entry('ethereum', 'Ethereum'),
    entry('altcoins', 'Altcoins'),
    entry('memecoins', 'Memecoins'),
  ],
  BUSINESS: [
    entry('entreprises', 'Entreprises', 'Companies'),
    entry('startups-tech', 'Startups & Tech'),
    entry('economie-afrique', 'Économie Afrique', 'African Economy'),
    entry('matieres-premieres', 'Matières premières', 'Commodities'),
  ],
  POLITICS: [
    entry('elections', 'Élections', 'Elections'),
    entry('politique-afrique', 'Politique Afrique', 'African Politics'),
    entry('geopolitique', 'Géopolitique', 'Geopolitics'),
  ],
  ENTERTAINMENT: [
    entry('cinema', 'Cinéma', 'Cinema'),
    entry('musique', 'Musique', 'Music'),
    entry('awards', 'Awards'),
    entry('celebrites', 'Célébrités', 'Celebrities'),
    entry('tv-streaming', 'TV & Streaming'),
  ],
  TECH: [
    entry('produits-tech', 'Produits Tech', 'Tech Products'),
    entry('ia', 'Intelligence artificielle', 'Artificial Intelligence'),
    entry('reseaux-sociaux', 'Réseaux sociaux', 'Social Media'),
  ],
  SCIENCE_SPACE: [
    entry('espace', 'Espace', 'Space'),
    entry('ia', 'Intelligence artificielle', 'Artificial Intelligence'),
    entry('climat-meteo', 'Climat & Météo', 'Climate & Weather'),
  ],
  CULTURE_SOCIETY: [
    entry('societe', 'Société', 'Society'),
    entry('religion', 'Religion'),
    entry('education', 'Éducation', 'Education'),
  ],
  INSOLITE: [
    entry('records', 'Records'),
    entry('viral', 'Viral'),
    entry('paris-fous', 'Paris fous', 'Crazy bets'),
    entry('people', 'People', 'Celebrities buzz'),
  ],
  OTHER: [],
};

const everyEntry = Object.values(SUBCATEGORIES).flat();

export const SUBCATEGORY_SLUGS = everyEntry.map(({ slug }) => slug);

export function getSubcategoriesFor(word: string | null | undefined): readonly ServedSubcategory[] {
  const thematic = normalizeThematic(word);
  return thematic ? SUBCATEGORIES[thematic] : [];
}

export function getSubcategoryLabel(
  slug: string | null | undefined,
  language: string,
  thematic?: string | null,
): string {
  const isWanted = (one: ServedSubcategory) => one.slug === slug;
  const found = getSubcategoriesFor(thematic).find(isWanted) ?? everyEntry.find(isWanted);
  if (!found) return slug ?? '';
  return language.startsWith('fr') ? found.labelFr : found.labelEn;
}
