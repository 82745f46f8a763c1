import { getErrorStatus } from '#/core/api/apiErrors';
import { codesDuRefus, refusalIn } from '#/features/sonic-stickers/creation/creationRules';
import { codeDuModule } from './onPhone';

export const CLES_D_ECHEC = {
  trop_lourde: 'sonic.video.failedTooLarge',
  format: 'sonic.video.failedFormat',
  codec: 'sonic.video.failedCodec',
  pas_de_son: 'sonic.video.failedNoSound',
  hors_delai: 'sonic.video.failedTimeout',
  reseau: 'sonic.video.failedOffline',
  conversion: 'sonic.video.failedGeneric',
  visuel_refuse: 'sonic.video.refusVisuelFormat',
  sticker_trop_lourd: 'sonic.video.refusStickerTropLourd',
  son_trop_lourd: 'sonic.video.refusSonTropLourd',
  duree_invalide: 'sonic.video.refusDuree',
  son_refuse: 'sonic.video.refusSonFormat',
} as const;

export type MotifDEchec = keyof typeof CLES_D_ECHEC;

const FAULTS_OF_THE_VIDEO: readonly MotifDEchec[] = ['trop_lourde', 'format', 'codec', 'pas_de_son'];

/** The one thing that can help. */
export const actionDEchec = (reason: MotifDEchec) =>
  FAULTS_OF_THE_VIDEO.includes(reason) ? 'autre_video' : 'relancer';

/** The server minds what was asked of it, not the video. */
export const estUnCodeDeReglage = (code: string) => code.startsWith('convert_') || code === 'validation_failed';

/** Why the video's upload failed. */
export function motifDEnvoi(failure: unknown): MotifDEchec {
  const status = getErrorStatus(failure);
  if (!status) return 'reseau';
  if (status === 413) return 'trop_lourde';
  if (status !== 400 && status !== 415) return 'conversion';
  const codes = codesDuRefus(failure);
  if (codes.includes('sticker_file_too_large')) return 'trop_lourde';
  if (codes.includes('convert_format_unsupported') || codes.includes('sticker_file_missing')) return 'format';
  return codes.includes('sticker_tags_invalid') || codes.some(estUnCodeDeReglage) ? 'conversion' : 'format';
}

export const MOTIFS_DE_CREATION = new Map<string, MotifDEchec>([
  ['sticker_visual_format', 'visuel_refuse'],
  ['sticker_visual_too_large', 'sticker_trop_lourd'],
  ['sticker_package_too_large', 'sticker_trop_lourd'],
  ['sticker_file_too_large', 'sticker_trop_lourd'],
  ['sticker_audio_too_large', 'son_trop_lourd'],
  ['sticker_duration_invalid', 'duree_invalide'],
  ['sticker_audio_format', 'son_refuse'],
]);

/** Why the upload of a sticker that the phone has made failed. */
export function motifDeCreation(failure: unknown): MotifDEchec {
  const status = getErrorStatus(failure);
  if (!status) return 'reseau';
  return refusalIn(MOTIFS_DE_CREATION, failure) ?? (status === 413 ? 'sticker_trop_lourd' : 'conversion');
}

const PHONE_REASONS = new Map<string | undefined, MotifDEchec>([
  ['format', 'format'],
  ['codec', 'codec'],
  ['pas_de_son', 'pas_de_son'],
  ['son_trop_lourd', 'son_trop_lourd'],
  ['visuel_trop_lourd', 'sticker_trop_lourd'],
]);

export const motifDeConversionLocale = (failure: unknown) => PHONE_REASONS.get(codeDuModule(failure)) ?? 'conversion';
