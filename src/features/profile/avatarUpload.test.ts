import { pieceImage } from './avatarUpload';

test.each([
  ['file:///photos/IMG_1.PNG', 'IMG_1.PNG', 'image/png'],
  ['file:///photos/moi.webp', 'moi.webp', 'image/webp'],
  ['file:///photos/vacances.heic', 'vacances.heic', 'image/jpeg'],
  ['content://media/123', '123', 'image/jpeg'],
  ['file:///photos/', 'avatar.jpg', 'image/jpeg'],
])('%s goes out as %s, %s', (uri, name, type) => {
  expect(pieceImage(uri, 'avatar.jpg')).toEqual({ uri, name, type });
});
