/** The served thematic categories, in their order of display, with the category word that older clients read. */
export const THEMATICS = [
  { key: 'POLITICS', labelFr: 'Politique', labelEn: 'Politics', category: 'politique' },
  { key: 'ENTERTAINMENT', labelFr: 'Divertissement', labelEn: 'Entertainment', category: 'divertissement' },
  { key: 'SPORT', labelFr: 'Sport', labelEn: 'Sport', category: 'sport' },
  { key: 'BUSINESS', labelFr: 'Business', labelEn: 'Business', category: 'business' },
  { key: 'TECH', labelFr: 'Tech', labelEn: 'Tech', category: 'tech' },
  {
    key: 'CULTURE_SOCIETY',
    labelFr: 'Culture et société',
    labelEn: 'Culture and society',
    category: 'culture_societe',
  },
  { key: 'CRYPTO', labelFr: 'Crypto', labelEn: 'Crypto', category: 'crypto' },
  { key: 'ESPORTS_GAMING', labelFr: 'Esport et jeux vidéo', labelEn: 'Esports and gaming', category: 'esports_gaming' },
  { key: 'SCIENCE_SPACE', labelFr: 'Science et espace', labelEn: 'Science and space', category: 'science_espace' },
  { key: 'INSOLITE', labelFr: 'Insolite', labelEn: 'Offbeat', category: 'insolite' },
  { key: 'OTHER', labelFr: 'Autre', labelEn: 'Other', category: 'autre' },
] as const;

const SUBCATEGORIES: Record<(typeof THEMATICS)[number]['key'], string> = {
  POLITICS: 'politique elections geopolitique politique-afrique',
  ENTERTAINMENT: 'cinema musique awards tv-streaming celebrites',
  SPORT: 'sport football football-afrique basket tennis cyclisme course-auto mma-boxe',
  BUSINESS: 'entreprises startups-tech economie-afrique matieres-premieres finance-mondiale',
  TECH: 'produits-tech ia reseaux-sociaux',
  CULTURE_SOCIETY: 'societe religion education',
  CRYPTO: 'altcoins memecoins regulation-crypto',
  ESPORTS_GAMING: 'esport speedrun sorties-jeux',
  SCIENCE_SPACE: 'espace recherche climat-meteo',
  INSOLITE: 'records viral paris-fous people',
  OTHER: 'meteo',
};

export function thematicOf(subcategory: string) {
  const found = THEMATICS.find(({ key }) => SUBCATEGORIES[key].split(' ').includes(subcategory));
  if (!found) throw new Error(`No thematic has the subcategory « ${subcategory} ».`);
  return found;
}
