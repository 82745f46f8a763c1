import { construireGroupes, type EmojiTable, type GroupeEmoji, langueDesDonnees } from './emojiTable';

const TABLES = {
  fr: () => import('#assets/emoji/fr.json'),
  en: () => import('#assets/emoji/en.json'),
};

const loaded = new Map<string, GroupeEmoji[]>();

/** The emojis in the language of the interface. A table is fetched when a picker first needs it, and then kept. */
export async function chargerGroupes(language: string | undefined): Promise<GroupeEmoji[]> {
  const name = langueDesDonnees(language);
  const groups = loaded.get(name) ?? construireGroupes((await TABLES[name]()) as unknown as EmojiTable);
  loaded.set(name, groups);
  return groups;
}
