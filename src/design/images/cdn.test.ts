/*
 * Pins down how picture addresses are rewritten into CDN renditions, and which addresses must come
 * back untouched. The helpers differ in how strict they are about what follows "upload", so one
 * table runs the same paths through four of them. The rest covers missing addresses, the choice of
 * widths and the local sandbox host.
 */
import { IMAGE_CDN_HOST } from '#/core/environment';
import { cloudinaryPresets, remplacerTransformations, withCloudinaryTransform } from './cdn';
import { getAvatarVariants, getCloudinaryUrl, getEventImageVariants, getOptimizedAvatarUrl } from './cdnVariants';
import { getOptimizedImageUrl, snapCloudinaryWidth, urlCarreeCloudinary } from './sizedRenditions';

// A fixed density makes the widths below predictable: a place of 100 needs 275 pixels, which is
// served as 384.
jest.mock('react-native', () => ({ PixelRatio: { get: () => 2.75 } }));

const upload = (path: string) => `https://${IMAGE_CDN_HOST}/demo/image/upload/${path}`;
const stored = upload('v1712345678/events/a.jpg');
const elsewhere = 'https://pictures.test/demo/image/upload/v1/a.jpg';

test.each([
  // path of the picture, then: strict, chained, all transformations replaced, option-based
  ['v17/events/a.jpg', 'T/v17/events/a.jpg', 'T/v17/events/a.jpg', 'T/v17/events/a.jpg'],
  ['c_fill,w_300/v17/a.jpg', null, 'T/c_fill,w_300/v17/a.jpg', 'T/v17/a.jpg'],
  ['w_96/c_fill,w_300/v17/a.jpg', null, null, 'T/v17/a.jpg'],
  ['events/a.jpg', null, null, 'T/events/a.jpg'],
])('%p is rewritten only where the form allows it', (path, strict, chained, replaced) => {
  const address = upload(path);
  expect(withCloudinaryTransform(address, 'T')).toBe(strict ? upload(strict) : address);
  // Chaining accepts one segment before the version and puts the new one ahead of it. Two
  // segments, or no version at all, leave the address as it was.
  expect(withCloudinaryTransform(address, 'T', true)).toBe(chained ? upload(chained) : address);
  expect(remplacerTransformations(address, 'T')).toBe(upload(replaced));
  // An empty crop overrides the default and is then filtered out, so no c_ item appears. This
  // helper inserts its segment whatever the path looks like.
  expect(getCloudinaryUrl(address, { crop: '', blur: true })).toBe(upload(`q_auto,f_webp,e_blur:1000/${path}`));
});

test.each([elsewhere, 'file:///photo.jpg', stored.replace('https', 'http')])('%p is left alone', (address) => {
  expect(cloudinaryPresets.eventBubble(address)).toBe(address);
  expect(getOptimizedImageUrl(address, 100)).toBe(address);
  expect(remplacerTransformations(address, 'T')).toBeNull();
});

test('no address stays no address', () => {
  expect([cloudinaryPresets.avatar(undefined), getOptimizedImageUrl('', 40), urlCarreeCloudinary(null, 40)]).toEqual([
    undefined,
    '',
    null,
  ]);
  expect(getOptimizedAvatarUrl('', 40)).toBeNull();
  // Each set has four entries, but original and placeholder are in both, so the merged object has
  // six.
  expect(Object.values({ ...getAvatarVariants(null), ...getEventImageVariants('') })).toEqual(Array(6).fill(null));
});

test('renditions fit the place and the screen', () => {
  // Sizes are doubled, then raised to the next width on offer: 40 becomes 80, then 96. For 200 the
  // doubled size exceeds the list and 256 is used.
  expect([24, 40, 96, 100, 200].map((size) => getOptimizedAvatarUrl(stored, size)?.match(/w_\d+/)?.[0])).toEqual([
    'w_48',
    'w_96',
    'w_192',
    'w_256',
    'w_256',
  ]);
  expect([64, 65, 2000].map(snapCloudinaryWidth)).toEqual([64, 96, 1080]);
  expect(getOptimizedImageUrl(stored, 100)).toContain('/w_384,h_384,c_limit,q_auto:good,f_auto/v17');
  // The third argument replaces the mocked density: 500 × 3 is 1500, held to the largest width,
  // 1080.
  expect(urlCarreeCloudinary(stored, 500, 3)).toContain('/w_1080,h_1080,c_fill,g_auto,q_auto:good,f_auto/v17');
  expect(getOptimizedImageUrl(stored, 0)).toBe(stored);
  expect(getEventImageVariants(stored).placeholder).toContain('/w_40,h_21,c_fill,q_10,f_webp,e_blur:1000/v17');
  expect(getAvatarVariants(stored).small).toContain('/w_48,h_48,c_fill,g_face,q_auto,f_webp/v17');
});

test('pictures of the sandbox have renditions too, whatever its port', async () => {
  // The host is read when the module loads, so it must be set before the isolated import, which
  // evaluates cdn.ts afresh.
  process.env.EXPO_PUBLIC_IMAGE_CDN_HOST = '127.0.0.1';
  await jest.isolateModulesAsync(async () => {
    const sandbox = await import('./cdn');
    expect(sandbox.withCloudinaryTransform('http://127.0.0.1:4100/demo/image/upload/v1/a.jpg', 'w_96')).toBe(
      'http://127.0.0.1:4100/demo/image/upload/w_96/v1/a.jpg',
    );
  });
  delete process.env.EXPO_PUBLIC_IMAGE_CDN_HOST;
});
