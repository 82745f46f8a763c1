import { answerOf, sansReponse } from '#/core/api/apiErrors';
import { decimal } from '#/core/format/amounts';
import { plier } from '#/core/format/plier';

export const DUREE_MIN_S = 0.5;
export const POIDS_VISUEL_MAX = 307_200;
export const TAGS_NOMBRE_MAX = 5;
export const TAG_LONGUEUR_MAX = 20;
export const NOM_MIN = 2;
/** How much the name field and the tags field take. */
export const NOM_MAX = 50;
export const TAGS_TEXTE_MAX = 100;

const KIB = 1024;
const MIB = KIB * KIB;

const tagOf = (typed: string) =>
  plier(typed)
    .replaceAll('œ', 'oe')
    .replaceAll('æ', 'ae')
    .replaceAll('ß', 'ss')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
    .slice(0, TAG_LONGUEUR_MAX)
    .replace(/-$/, '');

/** The tags that a sticker keeps of this field, and those for which it has no room. */
export function normaliserTags(field: string) {
  const all = [...new Set(field.split(',').map(tagOf).filter(Boolean))];
  return { tags: all.slice(0, TAGS_NOMBRE_MAX), ignores: all.slice(TAGS_NOMBRE_MAX) };
}

/** An unknown weight never blocks: the server judges it. */
export const visuelTropLourd = (bytes: number | null | undefined) =>
  typeof bytes === 'number' && bytes > POIDS_VISUEL_MAX;

export const poidsLisible = (bytes: number, language?: string) =>
  bytes >= MIB
    ? ({ cle: 'sonic.create.poidsMo', n: decimal(bytes / MIB, 1, language) } as const)
    : ({ cle: 'sonic.create.poidsKo', n: String(Math.round(bytes / KIB)) } as const);

export interface CreationForm {
  visuel: unknown;
  son: unknown;
  /** Seconds. */
  duree: number;
  nom: string;
}

/** What still keeps the member from leaving this step. */
export function cleDuManque(step: number, { visuel, son, duree, nom }: CreationForm) {
  if (step === 1) return visuel ? null : 'sonic.create.manque.visuel';
  if (step !== 2) return nom.trim().length >= NOM_MIN ? null : 'sonic.create.manque.nom';
  if (!son) return 'sonic.create.manque.son';
  return duree < DUREE_MIN_S ? 'sonic.create.manque.sonTropCourt' : null;
}

/** The server's codes for a refusal, in the order in which they count. */
export function codesDuRefus(failure: unknown) {
  const body = answerOf(failure)?.data;
  return [body?.code, body?.error].filter((code) => typeof code === 'string');
}

const REFUSALS = new Map([
  ['sticker_visual_too_large', 'sonic.create.refus.visuelTropLourd'],
  ['sticker_package_too_large', 'sonic.create.refus.visuelTropLourd'],
  ['sticker_file_too_large', 'sonic.create.refus.visuelTropLourd'],
  ['sticker_visual_format', 'sonic.create.refus.visuelFormat'],
  ['sticker_audio_format', 'sonic.create.refus.sonFormat'],
  ['sticker_audio_too_large', 'sonic.create.refus.son'],
  ['sticker_duration_invalid', 'sonic.create.refus.duree'],
  ['sticker_tags_invalid', 'sonic.create.refus.tags'],
  ['sticker_visual_busy', 'sonic.create.refus.occupe'],
] as const);

/** For a refusal without a code: the first line whose words are all in the message. */
const REFUSAL_WORDS = [
  [['tag'], 'sonic.create.refus.tags'],
  [['duree'], 'sonic.create.refus.duree'],
  [['visuel', 'depasse'], 'sonic.create.refus.visuelTropLourd'],
  [['audio'], 'sonic.create.refus.son'],
] as const;

function refusalInWords(message: unknown) {
  const said = Array.isArray(message) ? message.join(' ') : message;
  const text = typeof said === 'string' ? plier(said) : '';
  return REFUSAL_WORDS.find(([words]) => words.every((word) => text.includes(word)))?.[1];
}

/** What the first of the refusal's codes that this table knows stands for. */
export const refusalIn = <Meaning>(table: ReadonlyMap<string, Meaning>, failure: unknown) =>
  codesDuRefus(failure)
    .map((code) => table.get(code))
    .find(Boolean);

export function raisonDuRefus(failure: unknown) {
  const answer = answerOf(failure);
  if (sansReponse(failure)) return 'sonic.create.refus.reseau';
  const coded = refusalIn(REFUSALS, failure);
  if (coded) return coded;
  if (answer?.status === 413) return 'sonic.create.refus.visuelTropLourd';
  return (answer?.status === 400 && refusalInWords(answer.data?.message)) || 'sonic.create.createError';
}
