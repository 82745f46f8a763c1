import { A_VIDEO } from '#/platform/videoPicker/fake';
import { chosenFrom } from './chosenVideo';
import { draftOf, requestOf, withPlayerFacts } from './videoDraft';

const lasting = (durationMs: number) => draftOf(chosenFrom({ ...A_VIDEO, durationMs }), false);

// Android's picker and a browser's offer every video, whatever length they are asked for.
test('a long video can be cut shorter', () => {
  expect(lasting(600_000)).toMatchObject({ refusal: null, extrait: { debutMs: 0, finMs: 6000 } });
});

test.each([
  [0, 4200, 4200],
  [12_000, 12_000, 6000],
])("the player's length counts only where the picker gave none: %i ms", (picked, dureeMs, finMs) => {
  expect(withPlayerFacts(lasting(picked), { dureeMs: 4200, largeur: 0, hauteur: 720 })).toMatchObject({
    video: { dureeMs, largeur: 1920, hauteur: 720 },
    extrait: { debutMs: 0, finMs },
  });
});

test('the request holds what the member chose, and nothing that is empty', () => {
  const extrait = { debutMs: 7200, finMs: 8000 };
  const draft = { ...lasting(8000), extrait, son: { fonduEntree: true, fonduSortie: false, volume: 150 } };
  expect(requestOf(draft, ' But ', 'Foot, foot, Été')).toStrictEqual({
    videoUri: A_VIDEO.uri,
    name: 'But',
    tags: ['foot', 'ete'],
    mimeType: 'video/mp4',
    fileName: 'but.mp4',
    startTime: 7.2,
    extraitMs: extrait,
    fondus: { entree: 0.4, sortie: 0 },
    volume: 150,
  });
});
