/*
 * Checks what a composition turns into when published and what is left of it afterwards, along
 * with the names and types given to uploaded files. Cases list only the fields that differ from
 * the empty composition.
 */
import type { Composition } from '#/features/status/draft/draftRecord';
import { photoFile, soundFile } from '#/features/status/uploadFiles';
import { COMPOSITION_VIDE, publicationDe, resteDe } from './composition';

const privacy = 'FRIENDS';
const sent = (fields: Partial<Composition>, klashId?: string) =>
  publicationDe({ ...COMPOSITION_VIDE, ...fields }, privacy, klashId);
/**
 * Rising values, 0, 0.01, 0.02 and so on, so the cut from 45 levels to 30 shows that the first
 * ones are kept.
 */
const levels = (length: number) => Array.from({ length }, (_, at) => at / 100);

// The strict comparison also rejects a key set to undefined, so a blank caption must leave no
// `caption` at all. Text leaves its caption out and is trimmed only at the ends: the inner line
// break stays.
test.each<[Partial<Composition>, object]>([
  [
    { texte: ' Un\ndeux \n', legende: 'Autre' },
    { json: { type: 'TEXT', content: 'Un\ndeux', backgroundPreset: 15, fontPreset: 3, privacy } },
  ],
  [{ forme: 'IMAGE', imageUri: 'a.jpg', legende: '  ' }, { image: { uri: 'a.jpg', privacy } }],
  [
    { forme: 'AUDIO', audio: { uri: 'a.m4a', duration: 4, waveform: levels(45) }, legende: ' Écoute ' },
    { audio: { uri: 'a.m4a', audioDuration: 4, waveform: levels(30), caption: 'Écoute', privacy } },
  ],
  [
    { forme: 'POLL', evenement: { id: 'e', title: '', options: [] } },
    { json: { type: 'POLL', eventId: 'e', privacy } },
  ],
])('what is sent, case %#', (fields, publication) => {
  expect(sent(fields)).toStrictEqual(publication);
});

test.each(['TEXT', 'IMAGE', 'AUDIO', 'SONIC_STICKER', 'POLL'] as const)(
  '%s with blanks and a caption sends nothing',
  (forme) => {
    expect(sent({ forme, texte: ' ', legende: 'Une légende' })).toBeNull();
  },
);

test('a klash is shared whatever the form', () => {
  expect(sent({ texte: 'Autre' }, 'k')).toEqual({ json: { type: 'WALLBET_SHARE', wallBetId: 'k', privacy } });
});

// A path without a file name gets a default one, and a dot in a folder name doesn't count as an
// extension.
test.each([
  [photoFile('file:///a/'), 'status.jpg', 'image/jpeg'],
  [photoFile('file:///a.b/clip.HEIC'), 'clip.HEIC', 'image/heic'],
  [soundFile('file:///a/'), 'status-audio.m4a', 'audio/m4a'],
  [soundFile('file:///voice.aac'), 'voice.aac', 'audio/aac'],
])('the file part %j', (file, name, type) => {
  expect(file).toMatchObject({ name, type });
});

test('what was made in other forms outlives a publication, and its caption goes with a medium', () => {
  const all = { ...COMPOSITION_VIDE, texte: 'Bonsoir', fond: 2, imageUri: 'a.jpg', legende: 'Le lac' };
  // Publishing the text resets text and background, which leaves the photo as the one form that
  // can go out.
  expect(resteDe(all)).toEqual({ ...COMPOSITION_VIDE, forme: 'IMAGE', imageUri: 'a.jpg', legende: 'Le lac' });
  // Publishing the photo takes the caption along, so the text is what remains.
  expect(resteDe({ ...all, forme: 'IMAGE' })).toEqual({ ...COMPOSITION_VIDE, texte: 'Bonsoir', fond: 2 });
});
