import { ANIMATED_EMOJI_URL } from '#/core/environment';

/** The emojis that move. `code` names the picture, `glyphe` is shown until it is there. */
export const EMOJIS_D_ATTENTE = {
  loutre: { glyphe: '🦦', code: '1f9a6' },
  dodo: { glyphe: '😴', code: '1f634' },
  somnolent: { glyphe: '😪', code: '1f62a' },
  baille: { glyphe: '🥱', code: '1f971' },
  paresseux: { glyphe: '🦥', code: '1f9a5' },
  escargot: { glyphe: '🐌', code: '1f40c' },
  regard: { glyphe: '👀', code: '1f440' },
  singe: { glyphe: '🙈', code: '1f648' },
  pensif: { glyphe: '🤔', code: '1f914' },
  monocle: { glyphe: '🧐', code: '1f9d0' },
  coucou: { glyphe: '👋', code: '1f44b' },
  bulle: { glyphe: '💬', code: '1f4ac' },
  cloche: { glyphe: '🔔', code: '1f514' },
  billets: { glyphe: '💸', code: '1f4b8' },
  cible: { glyphe: '🎯', code: '1f3af' },
  trophee: { glyphe: '🏆', code: '1f3c6' },
  ballon: { glyphe: '🎈', code: '1f388' },
  etincelles: { glyphe: '✨', code: '2728' },
  etoile: { glyphe: '🌟', code: '1f31f' },
  notes: { glyphe: '🎶', code: '1f3b6' },
  carton: { glyphe: '📦', code: '1f4e6' },
  ecriture: { glyphe: '✍️', code: '270d' },
  fantome: { glyphe: '👻', code: '1f47b' },
  soucoupe: { glyphe: '🛸', code: '1f6f8' },
} as const;

export type EmojiDAttente = keyof typeof EMOJIS_D_ATTENTE;

const EMOJI_PAR_ICONE = new Map<string, EmojiDAttente>([
  ['flash', 'loutre'],
  ['search', 'monocle'],
  ['sparkles', 'etincelles'],
  ['people', 'coucou'],
  ['people-outline', 'coucou'],
  ['contacts', 'coucou'],
  ['person-add', 'coucou'],
  ['chatbubbles', 'bulle'],
  ['star-outline', 'etoile'],
  ['images', 'singe'],
  ['eye-off', 'singe'],
  ['calendar', 'dodo'],
  ['receipt', 'billets'],
  ['swap-horizontal', 'billets'],
  ['trophy', 'trophee'],
  ['pricetag-outline', 'ballon'],
  ['bag-outline', 'carton'],
  ['notifications', 'cloche'],
  ['filter', 'pensif'],
  ['checkmark-circle', 'baille'],
  ['bookmark-outline', 'paresseux'],
  ['musical-notes-outline', 'notes'],
  ['sword', 'cible'],
  ['file-tray', 'fantome'],
  ['create-outline', 'ecriture'],
]);

const ICONES_DE_PANNE = new Set([
  'alert-circle',
  'alert-circle-outline',
  'warning',
  'warning-outline',
  'wifi-off',
  'cloud-offline',
  'cloud-offline-outline',
]);

/** "vide": nothing to show. "panne": it could not be loaded. */
export type TonDEtat = 'vide' | 'panne';

/** `null` asks for none; left out, the icon decides. */
export type DemandeDEmoji = EmojiDAttente | null | undefined;

export function emojiDEtatVide(icone?: string, ton: TonDEtat = 'vide', emoji?: DemandeDEmoji): EmojiDAttente | null {
  if (emoji !== undefined) return emoji;
  if (ton === 'panne' || ICONES_DE_PANNE.has(icone ?? '')) return null;
  return EMOJI_PAR_ICONE.get(icone ?? '') ?? 'somnolent';
}

/** What a block draws above its title. A failure is no moment for an emoji, not even for one that was asked for. */
export const illustrationDe = (icone: string, ton: TonDEtat, emoji: DemandeDEmoji) =>
  emojiDEtatVide(icone, ton, ton === 'panne' ? null : emoji);

/** Without an address the emojis stand still. */
export const ONT_DES_IMAGES = ANIMATED_EMOJI_URL !== '';
export const urlEmojiAnime = (code: string) => `${ANIMATED_EMOJI_URL}/${code}/512.webp`;
