/*
 * Turns a composition into the payload to publish, and works out what remains once one form has
 * gone out. A payload of null means not publishable, and that one rule serves both the publish
 * button and the choice of the next form to open. No state is kept here.
 */
import type { SonicSticker } from '#/features/sonic-stickers/sonicSticker';
import { type Composition, FORMES, type FormeStatut } from '#/features/status/draft/draftRecord';
import type { StatusPrivacy } from '#/features/status/status';
import type { NewAudioStatus, NewImageStatus, NewStatus } from '#/features/status/statusApi';
import { PRESET_FOND_PAR_DEFAUT } from '#/features/status/statusPresets';
import { STYLE_PIQUE_PAR_DEFAUT } from '#/features/status/text/textStyles';

export const LONGUEUR_MAX_PIQUE = 280;
export const LONGUEUR_MAX_LEGENDE = 140;
const SEUIL_COMPTEUR = 40;
/**
 * The cut keeps the first 30 levels; a shorter waveform goes out as it is.
 */
const NIVEAUX_ENVOYES = 30;

export const COMPOSITION_VIDE: Composition = {
  forme: 'TEXT',
  texte: '',
  fond: PRESET_FOND_PAR_DEFAUT,
  style: STYLE_PIQUE_PAR_DEFAUT,
  legende: '',
  imageUri: null,
  audio: null,
  sonic: null,
  evenement: null,
};

/** Only once the end is near. */
export const compteurDe = ({ length }: string, max: number) =>
  max - length <= SEUIL_COMPTEUR ? `${length}/${max}` : null;

/**
 * A duration that doesn't convert to a number becomes 0, as `Number` gives NaN and NaN is falsy.
 * An empty name becomes null.
 */
export const sonDe = ({ id, visualUrl, audioUrl, audioDuration, name }: SonicSticker): Composition['sonic'] => ({
  id,
  visualUrl,
  audioUrl,
  audioDuration: Number(audioDuration) || 0,
  name: name || null,
});

export type Publication = { json: NewStatus } | { image: NewImageStatus } | { audio: NewAudioStatus };

/** What publishing sends; null while the chosen form lacks its text or its medium. */
export function publicationDe(
  composition: Composition,
  privacy: StatusPrivacy,
  wallBetId?: string,
): Publication | null {
  const { forme, fond, style, imageUri, audio, sonic, evenement } = composition;
  const caption = composition.legende.trim();
  // Spreading an empty string adds nothing, so a blank caption leaves the key out rather than
  // sending it empty.
  const commun = { ...(caption && { caption }), privacy };
  // Comes before the switch, so a klash needs no text or medium, whatever the form.
  if (wallBetId) return { json: { type: 'WALLBET_SHARE', wallBetId, ...commun } };
  switch (forme) {
    case 'TEXT': {
      // Blanks alone count as no text. The payload takes `privacy` without `commun`, so a caption
      // written for another form isn't sent along.
      const content = composition.texte.trim();
      return content ? { json: { type: forme, content, backgroundPreset: fond, fontPreset: style, privacy } } : null;
    }
    case 'IMAGE':
      return imageUri ? { image: { uri: imageUri, ...commun } } : null;
    case 'AUDIO': {
      if (!audio) return null;
      const waveform = audio.waveform.slice(0, NIVEAUX_ENVOYES);
      return { audio: { uri: audio.uri, audioDuration: audio.duration, waveform, ...commun } };
    }
    case 'SONIC_STICKER':
      // `sonic` is null or an object, so `&&` gives null or the payload.
      return sonic && { json: { type: forme, sonicStickerId: sonic.id, ...commun } };
    case 'POLL':
      return evenement && { json: { type: forme, eventId: evenement.id, ...commun } };
  }
}

const { texte, fond, style, legende, imageUri, audio, sonic, evenement } = COMPOSITION_VIDE;
/**
 * What each form gives up when published. The four others share the caption, so it goes with
 * whichever of them is sent, but stays when text is.
 */
const SANS: Record<FormeStatut, Partial<Composition>> = {
  TEXT: { texte, fond, style },
  IMAGE: { legende, imageUri },
  AUDIO: { legende, audio },
  SONIC_STICKER: { legende, sonic },
  POLL: { legende, evenement },
};

/** What was made in the other forms, once its own is published. It opens at the first that can be published too. */
export function resteDe(composition: Composition): Composition {
  const reste = { ...composition, ...SANS[composition.forme] };
  // The privacy only completes the call, as just the null check counts. With a photo left and no
  // text, IMAGE is found; with nothing left the form stays as it was.
  return { ...reste, forme: FORMES.find((forme) => publicationDe({ ...reste, forme }, 'FRIENDS')) ?? reste.forme };
}
