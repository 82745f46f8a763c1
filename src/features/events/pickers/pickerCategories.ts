import type { TFunction } from 'i18next';
import {
  CATEGORIES,
  type CategoryKey,
  estSousCategorieConnue,
  getCategoryIcon,
  getEventCategoryKey,
  libelleCategorie,
  libelleSousCategorie,
} from '#/features/events/categories';
import type { Event } from '#/features/events/event';

const ICONES_CHOIX = new Map([
  ['sport', 'trophy-outline'],
  ['politique', 'people-outline'],
  ['crypto', 'trending-up-outline'],
  ['tech', 'hardware-chip-outline'],
  ['entertainment', 'film-outline'],
  ['divertissement', 'film-outline'],
  ['gaming', 'game-controller-outline'],
  ['société', 'earth-outline'],
  ['societe', 'earth-outline'],
  ['insolite', 'dice-outline'],
]);
const SANS_ICONE = 'help-circle-outline';

const isDisplayKey = (key: string): key is CategoryKey => Object.hasOwn(CATEGORIES, key);
const displayKeyOf = ({ category, subcategory, thematic }: Event) =>
  getEventCategoryKey(category, subcategory, thematic);
const wordOf = ({ category }: Event) => (category ?? '').toLowerCase();

/** The chip under which an event is found. What the app has no category for keeps the server's own word. */
export function resolvePickerCategoryKey(event: Event): string {
  const key = displayKeyOf(event);
  const word = wordOf(event);
  return key === 'autre' && ICONES_CHOIX.has(word) ? word : key;
}

export function pickerChipLabel(key: string, t: TFunction): string {
  if (isDisplayKey(key)) return libelleCategorie(key, t);
  if (estSousCategorieConnue(key)) return libelleSousCategorie(key, t);
  return key.charAt(0).toUpperCase() + key.slice(1);
}

export const libelleDeCategorie = (event: Event, repli: string, t: TFunction) =>
  event.category || event.thematic ? pickerChipLabel(resolvePickerCategoryKey(event), t) : repli;

export function sousTitreDeChoix(event: Event, t: TFunction, mention?: string | null): string {
  const { totalBets } = event;
  const count = typeof totalBets === 'number' ? totalBets : 0;
  return [
    libelleDeCategorie(event, t('directChat.actionEvent'), t),
    count !== 0 && t('directChat.bettors', { count }),
    mention,
  ]
    .filter(Boolean)
    .join(' · ');
}

export const iconeDeCategorie = (event: Event) =>
  ICONES_CHOIX.get(displayKeyOf(event)) ?? ICONES_CHOIX.get(wordOf(event)) ?? SANS_ICONE;

export const iconeDePuce = (key: string) =>
  isDisplayKey(key) ? getCategoryIcon(key) : (ICONES_CHOIX.get(key) ?? SANS_ICONE);
