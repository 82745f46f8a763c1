import { champsDeConversion, videoFile } from './creationApi';
import { buildPackListParams, coverFile } from './packsApi';

const VIDEO = { videoUri: 'file:///clip.mp4', name: 'But' };
const EDITED = { ...VIDEO, tags: ['a', 'b'], startTime: 0, fondus: { entree: 0.5, sortie: 0 }, volume: 80.4 };
const written = (fields: [string, string][]) => fields.map((field) => field.join('=')).join(' ');

test('a conversion carries the crop, and fades and volume only for whoever honours them', () => {
  expect(written(champsDeConversion({ ...EDITED, recadrage: { x: 0.123456, y: 0, cote: 1 } }))).toBe(
    'name=But tags=["a","b"] startTime=0 cropX=0.1235 cropY=0 cropSize=1',
  );
  expect(written(champsDeConversion({ ...EDITED, tags: [] }, { recadrage: true, fondus: true, volume: true }))).toBe(
    'name=But startTime=0 fadeIn=0.5 volume=80',
  );
});

test.each([
  ['file:///clip.MOV?x=1', 'video.mov', 'video/quicktime'],
  ['file:///clip.m4v', 'video.m4v', 'video/mp4'],
  ['content://com.android.media/video/12', 'video.mp4', 'video/mp4'],
])('the video %s goes as %s', (videoUri, name, type) => {
  expect(videoFile({ ...VIDEO, videoUri })).toMatchObject({ name, type });
});

test.each([
  ['file:///photo.PNG', 'photo.PNG', 'image/png'],
  ['file:///photo', 'photo', 'image/jpeg'],
  ['file:///', 'cover.jpg', 'image/jpeg'],
])('the cover %s goes as %s', (uri, name, type) => {
  expect(coverFile(uri)).toMatchObject({ name, type });
});

test('a list of packs is asked for with its zeros and without its blanks', () => {
  expect(buildPackListParams({ limit: 20, offset: 0, section: '', sort: 'new' })).toEqual({
    limit: 20,
    offset: 0,
    sort: 'new',
  });
});
