import { fieldsOf, isRow } from '#/core/api/servedRows';
import type { StatusSonicSticker } from '#/features/status/status';

export const FORMES = ['TEXT', 'IMAGE', 'AUDIO', 'SONIC_STICKER', 'POLL'] as const;
export type FormeStatut = (typeof FORMES)[number];

/** All that the composer holds. */
export interface Composition {
  forme: FormeStatut;
  texte: string;
  fond: number;
  style: number;
  legende: string;
  imageUri: string | null;
  audio: { uri: string; duration: number; waveform: number[] } | null;
  sonic: StatusSonicSticker | null;
  evenement: { id: string; title: string; options: { code: string; label: string }[] } | null;
}

export type StatusDraft = Composition & { enregistreLe: number };

const isText = (value: unknown) => typeof value === 'string';
const isForm = (value: unknown) => FORMES.some((forme) => forme === value);

type Checks = Record<string, (value: unknown) => boolean>;

const passes = (value: unknown, checks: Checks) =>
  isRow(value) && Object.entries(checks).every(([field, isSound]) => isSound(value[field]));

const orNull = (value: unknown, checks: Checks) => (passes(value, checks) ? value : null);

export function lireBrouillon(stored: unknown): StatusDraft | null {
  const { isFinite: isNumber } = Number;
  const needed = {
    forme: isForm,
    texte: isText,
    legende: isText,
    fond: isNumber,
    style: isNumber,
    enregistreLe: isNumber,
  };
  if (!passes(stored, needed)) return null;
  const { forme, texte, legende, fond, style, enregistreLe, imageUri, audio, sonic, evenement } = fieldsOf(stored);
  return {
    forme,
    texte,
    fond,
    style,
    legende,
    imageUri: isText(imageUri) ? imageUri : null,
    audio: orNull(audio, { uri: isText, duration: isNumber, waveform: Array.isArray }),
    sonic: orNull(sonic, { id: isText, visualUrl: isText, audioDuration: isNumber }),
    evenement: orNull(evenement, { id: isText, title: isText, options: Array.isArray }),
    enregistreLe,
  } as StatusDraft;
}

export const aDuContenu = ({ texte, legende, imageUri, audio, sonic, evenement }: Composition) =>
  Boolean(texte.trim() || legende.trim() || imageUri || audio || sonic || evenement);
